/*
 * Tells how far a product has been measured with the connected instrument model, and draws nothing
 * while no model is known.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, View } from 'react-native';
import { useRootState } from '@/app/hooks/useRootState';
import type { LibraryProduct } from '@/datastore/library/LibraryProduct';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

/** How many colours of a product the connected instrument model has measured. */
export function MissingMeasurementsContainer({ product }: { product: LibraryProduct }) {
  const model = useRootState(({ device }) => device.connectedDeviceInfo?.model.version);
  if (!model) return null;
  const { composition_details } = product;
  const total = composition_details.length;
  // A colour counts once, however many readings of this model it has. With two of three colours
  // measured, the line reads "Measured 2 of 3 Colors" beside a warning sign.
  const count = composition_details.filter(({ measured_colors }) =>
    measured_colors.some((color) => color.model === model),
  ).length;
  const { contentSubtle } = themeProvider.colors.card;
  // Without the check for total > 0, a product with no colours would get the check mark, as 0
  // equals 0.
  return (
    <View style={styles.line}>
      <FontAwesome
        name={total > 0 && count === total ? 'check' : 'warning'}
        size={scale(12)}
        color={contentSubtle}
      />
      <Text textSize={themeProvider.textSizes.small} color={contentSubtle}>
        {`Measured ${count} of ${total} Colors`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'center', gap: scale(6) } });
