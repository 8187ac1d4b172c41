/*
 * A header button made of one line of text. iOS gets React Navigation's header button, other
 * platforms a plain touch area as high as the header. The margins also depend on whether the app
 * runs in a browser, so a change of spacing has to be checked there too.
 */
import { HeaderButton } from '@react-navigation/elements';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { host } from '@/platform/host';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '../text/Text';
import { NAV_TARGET_HEIGHT } from './navIconSize';

interface NavTextButtonProps {
  title: string;
  onPress?: () => void;
  disabled?: boolean;
  /**
   * Removes the button altogether, so it takes no room, unlike `disabled`, which leaves it in
   * place.
   */
  hidden?: boolean;
  /** The side of the header on which it stands. */
  left?: boolean;
  /**
   * On iOS only this flag counts: a button without it gets the margin towards the title, even if
   * `left` isn't set. Elsewhere a button with neither flag gets no side spacing.
   */
  right?: boolean;
}

export function NavTextButton({ title, onPress, disabled, hidden, left, right }: NavTextButtonProps) {
  if (hidden) return null;
  // A long title shrinks to fit its single line instead of wrapping.
  const label = (
    <Text
      numberOfLines={1}
      adjustsFontSizeToFit
      color={themeProvider.colors.navigation.content}
      textSize={host.os === 'ios' ? scale(12) : 20}
    >
      {title}
    </Text>
  );
  return host.os === 'ios' ? (
    <HeaderButton onPress={onPress} disabled={disabled} style={[styles.ios, !right && styles.besideTitle]}>
      {label}
    </HeaderButton>
  ) : (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={onPress}
      disabled={disabled}
      style={[styles.android, left && styles.left, right && styles.right]}
    >
      {label}
    </TouchableOpacity>
  );
}

/** The header of a browser leaves none, that of a phone does. */
const outerSpace = runsInBrowser ? 12 : 0;

/**
 * The padding of 12, scaled, lies on the inner side and widens the touch area towards the title;
 * `outerSpace` keeps the text off the edge in a browser.
 */
const styles = StyleSheet.create({
  ios: { minHeight: NAV_TARGET_HEIGHT },
  besideTitle: { marginRight: runsInBrowser ? scale(6) : 0 },
  android: { height: '100%', justifyContent: 'center' },
  left: { paddingRight: scale(12), marginLeft: outerSpace },
  right: { paddingLeft: scale(12), marginRight: outerSpace },
});
