import { StyleSheet, View } from 'react-native';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { PhotoDrawing } from './icons/PhotoDrawing';

/** Fills the place of a photo that has yet to come, from the network or from another phone. */
export function MissingPhoto() {
  const { background, contentSubtle } = themeProvider.colors.card;
  return (
    <View style={[styles.place, { backgroundColor: background }]}>
      <View style={styles.icon}>
        <PhotoDrawing width="100%" height="100%" color={contentSubtle} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  icon: { width: '40%', maxWidth: scale(72), aspectRatio: 1 },
});
