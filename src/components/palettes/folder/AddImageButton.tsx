/*
 * Draws the button that adds a picture, with or without its text. The parent decides about both
 * the width and the text; the accessibility label is set in either case, so the bare icon still
 * has a name for screen readers.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { Icons } from '@/res/Images';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { RawButton } from '@/ui/buttons/RawButton';
import { GetVIcon } from '@/ui/icons/GetVIcon';
import { Text } from '@/ui/text/Text';

interface AddImageButtonProps {
  /**
   * Shows the button as loading and disables it, so that no second press starts while a picture is
   * being stored.
   */
  isAdding: boolean;
  showsIconOnly: boolean;
  onPress: () => void;
}

export function AddImageButton({ isAdding, showsIconOnly, onPress }: AddImageButtonProps) {
  const { content } = themeProvider.colors.primaryButton;
  return (
    <RawButton
      accessibilityLabel={strings.palettes.add_image}
      disabled={isAdding}
      loading={isAdding}
      onPress={onPress}
      style={styles.button}
    >
      <View style={styles.content}>
        <GetVIcon src={Icons.addImage} size={scale(24)} color={content} />
        {!showsIconOnly && (
          <Text bold medium color={content} numberOfLines={1}>
            {strings.palettes.add_image}
          </Text>
        )}
      </View>
    </RawButton>
  );
}

/**
 * The full height fills the box that the parent gives it.
 */
const styles = StyleSheet.create({
  button: { height: '100%' },
  content: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
});
