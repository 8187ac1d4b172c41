/*
 * Offers two buttons for one color in a FloatingRow: compare and save. Compare hands the color to
 * loadIntoCompare together with the current navigation, and save runs the handler that
 * useProductHandleSave returns. Both are drawn by IconButton, so they share one layout and differ
 * in title, icon and action.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { SavedProductIcon } from '@/components/productViews/SavedProductIcon';
import { useIsSaved } from '@/datastore/hooks/useIsSaved';
import type { ItemDetails } from '@/datastore/records/itemDetails';
import { strings } from '@/i18n/strings';
import { loadIntoCompare } from '@/navigation/actions/loadIntoCompare';
import { Icons } from '@/res/Images';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { RawButton } from '@/ui/buttons/RawButton';
import { GetVIcon } from '@/ui/icons/GetVIcon';
import { UncutText } from '@/ui/text/UncutText';
import { useProductHandleSave } from '../actions/useProductHandleSave';
import { FloatingRow } from './FloatingRow';

interface PelmontFloatingButtonsProps {
  wrapper: ColorWrapper;
  /** Names the saving in the analytics. */
  eventName?: string;
  /** Saved with the color. */
  details?: ItemDetails;
}

/** What most people do next with a color, always within reach. */
export function PelmontFloatingButtons({
  wrapper,
  eventName = 'PelmontFloatingButtons-Save',
  details,
}: PelmontFloatingButtonsProps) {
  const navigation = useNavigation();
  // Decides the label and the icon only. A press calls the same handler whether the color is saved
  // or not.
  const isSaved = useIsSaved(wrapper);
  const save = useProductHandleSave(wrapper, { eventName, details });
  // The icons are built here and get their color here, while IconButton reads the same one for its
  // title. Change both together.
  const { content } = themeProvider.colors.primaryButton;
  const { buttons } = strings;
  return (
    <FloatingRow>
      <IconButton
        title={buttons.compare}
        icon={<GetVIcon src={Icons.compare} size={scale(20)} color={content} />}
        onPress={() => loadIntoCompare(navigation, wrapper)}
      />
      <IconButton
        title={isSaved ? buttons.saved : buttons.save}
        icon={<SavedProductIcon filled={isSaved} size={scale(20)} color={content} />}
        onPress={save}
      />
    </FloatingRow>
  );
}

interface IconButtonProps {
  title: string;
  icon: ReactElement;
  onPress(): void;
}

/**
 * The content is at most as wide as the button and the title may shrink, so a long translation
 * gives way instead of pushing the icon out.
 */
const IconButton = ({ title, icon, onPress }: IconButtonProps) => (
  <RawButton onPress={onPress} style={styles.button}>
    <View style={styles.content}>
      {icon}
      <View style={styles.title}>
        <UncutText
          color={themeProvider.colors.primaryButton.content}
          fontSize={themeProvider.textSizes.large}
          fontWeight="bold"
        >
          {title}
        </UncutText>
      </View>
    </View>
  </RawButton>
);

/**
 * Each button takes an equal share: a row of 320 with a gap of 8 leaves 156 for each.
 */
const styles = StyleSheet.create({
  button: { flex: 1 },
  content: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  title: { flexShrink: 1 },
});
