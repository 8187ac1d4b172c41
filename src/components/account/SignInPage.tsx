/*
 * Lays out a scrolling page with the logo on top and the caller's content below, and offers the
 * submit action in two places. The floating bar shows whenever an action is given, while
 * useHeaderAction puts a button into the header during typing. LoginScreen passes both actions;
 * LoginWelcome passes neither and gets the bare frame.
 */
import { useHeaderHeight } from '@react-navigation/elements';
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { host } from '@/platform/host';
import { scale, verticalScale } from '@/theme/scaling';
import { AppScrollView } from '@/ui/AppScrollView';
import { BannerLogo } from '@/ui/BannerLogo';
import { FloatingActionBar } from '@/ui/buttons/FloatingActionBar';
import { NavTextButton } from '@/ui/header/NavTextButton';
import { useKeyboardVisible } from '@/ui/inputs/useKeyboardVisible';
import { OuterWrapper } from '@/ui/pagePrimitives';

interface SubmitAction {
  label: string;
  onPress: () => void;
  loading: boolean;
  disabled: boolean;
}

interface SignInPageProps {
  logoHeight: number;
  /** Floats at the bottom, where the keyboard may hide it. */
  action?: SubmitAction;
  /** Stands in the header as long as the keyboard is open. */
  headerAction?: Pick<SubmitAction, 'label' | 'onPress'> & { disabled?: boolean };
  children: ReactNode;
}

/** The frame of the pages that lead into an account. */
export function SignInPage({ logoHeight, action, headerAction, children }: SignInPageProps) {
  useHeaderAction(headerAction);
  const headerHeight = useHeaderHeight();
  const isIos = host.os === 'ios';
  return (
    <OuterWrapper>
      <AppScrollView
        keyboardShouldPersistTaps="handled"
        contentInsetAdjustmentBehavior="never"
        contentContainerStyle={[
          styles.content,
          // The header of ios lies over the page.
          { paddingTop: isIos ? headerHeight : 0 },
          action && styles.aboveAction,
        ]}
      >
        <BannerLogo useAlt style={[styles.logo, { height: logoHeight }]} />
        {children}
      </AppScrollView>
      {action && <FloatingActionBar noTabBar buttons={[action]} />}
    </OuterWrapper>
  );
}

/**
 * The effect has no dependency list on purpose: callers build the action anew on each render, and
 * the header must get the latest onPress and disabled, or it would submit with old state. Setting
 * undefined takes the button away again when the keyboard closes.
 */
function useHeaderAction(action: SignInPageProps['headerAction']) {
  const navigation = useNavigation();
  // The hook stands to the left of && so that it is called on every render; the other way round, a
  // missing action would skip it and break the order of hooks.
  const isShown = useKeyboardVisible() && action !== undefined;
  useEffect(() => {
    navigation.setOptions({
      headerRight: isShown
        ? () => (
            <NavTextButton right title={action.label} onPress={action.onPress} disabled={action.disabled} />
          )
        : undefined,
    });
  });
}

export const SignInForm = ({ children }: { children: ReactNode }) => (
  <View style={styles.form}>{children}</View>
);

/**
 * aboveAction leaves room under the content, so that the last element can be scrolled clear of the
 * floating bar.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center' },
  aboveAction: { paddingBottom: verticalScale(110) },
  logo: { width: '80%', marginTop: verticalScale(16) },
  form: { width: '85%', maxWidth: scale(550), marginTop: verticalScale(12), gap: verticalScale(2) },
});
