import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Alerts } from '@/app/alerts/Alerts';
import { strings } from '@/i18n/strings';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { scale, verticalScale } from '@/theme/scaling';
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
  const [isSaving, setSaving] = useState(false);
  const isTaken = useRef(false);

  async function submit() {
    if (isTaken.current || !isComplete()) return;
    isTaken.current = true;
    setSaving(true);
    try {
      await save();
      goBackIfInFront(navigation);
    } catch {
      Alerts.GeneralError.show();
    }
    isTaken.current = false;
    setSaving(false);
  }

  return (
    <OuterWrapper withHeaderInset={!header}>
      {header}
      <ScrollView
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={styles.content}
      >
        {children}
      </ScrollView>
      <FloatingActionBar
        noTabBar
        buttons={[{ label: strings.buttons.save, onPress: () => void submit(), loading: isSaving }]}
      />
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  content: { padding: scale(16), paddingBottom: verticalScale(120) },
});
