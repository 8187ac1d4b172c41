/*
 * A back arrow for Android headers; without `onPress` it goes back one screen, as
 * AndroidGlyphButton does by default.
 */
import { StyleSheet } from 'react-native';
import { strings } from '@/i18n/strings';
import { scale } from '@/theme/scaling';
import { AndroidGlyphButton } from './AndroidGlyphButton';

export const AndroidBackButton = ({ onPress }: { onPress?: () => void }) => (
  <AndroidGlyphButton
    name="arrow-back"
    size={scale(24)}
    onPress={onPress}
    accessibilityLabel={strings.common.back}
    style={styles.button}
  />
);

const styles = StyleSheet.create({ button: { marginLeft: 12 } });
