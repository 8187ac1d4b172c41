/*
 * Frames a form with an optional header, a scrolling body and a floating save button. A press runs
 * submit through oneAtATime, whose busy flag also shows the button as loading. The page knows
 * nothing of the texts: its parent checks them in isComplete and stores them in save.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Alerts } from '@/app/alerts/Alerts';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { strings } from '@/i18n/strings';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { scale, verticalScale } from '@/theme/scaling';
import { keyboardDismissMode } from '@/ui/AppScrollView';
import { FloatingActionBar } from '@/ui/buttons/FloatingActionBar';
import { OuterWrapper } from '@/ui/pagePrimitives';

interface DetailsPageProps {
  children: ReactNode;
  /** Above the form, on pages whose title bar lets nothing through. */
  header?: ReactNode;
  save: () => Promise<void>;
  /** Tells the user what is missing. */
  isComplete?: () => boolean;
}

/** A form that closes once its texts are stored. */
export function DetailsPage({ children, header, save, isComplete = () => true }: DetailsPageProps) {
  const navigation = useNavigation();
  const { isBusy: isSaving, oneAtATime } = useOneAtATime();

  // Handles its own failures, which is why the button can ignore the promise.
  async function submit() {
    // Stops before anything is stored; isComplete has told the user why by then.
    if (!isComplete()) return;
    try {
      // Must be awaited before going back. If it rejects, the page stays open with the typed texts
      // and the user can try again.
      await save();
      goBackIfInFront(navigation);
    } catch {
      Alerts.GeneralError.show();
    }
  }

  return (
    <OuterWrapper withHeaderInset={!header}>
      {header}
      <ScrollView
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={keyboardDismissMode}
        automaticallyAdjustKeyboardInsets
        contentContainerStyle={styles.content}
      >
        {children}
      </ScrollView>
      <FloatingActionBar
        noTabBar
        buttons={[{ label: strings.buttons.save, onPress: () => void oneAtATime(submit), loading: isSaving }]}
      />
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  content: { padding: scale(16), paddingBottom: verticalScale(120) },
});
