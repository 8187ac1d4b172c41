/*
 * Shows the standard of a part as one row: the product when there is one, otherwise a card with
 * the number of scans, tinted in their colour. Given a way to delete, the row can be swiped open.
 * The swipe reports back here, and the card squares its right corners while it lasts.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import type { Product } from '@/color/Product';
import { useDisplayText } from '@/components/productViews/ProductSearchResultItem';
import { strings } from '@/i18n/strings';
import { standardBatchForStep } from '@/qc/instruments/jobInstrument';
import type { QCJob } from '@/qc/records/QCJob';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { resolveEntryConditions } from '@/qc/settings/conditions';
import { verticalScale } from '@/theme/scaling';
import { ColorRow } from '../../kit/ColorRow';
import { SwipeToDeleteRow } from '../../kit/SwipeToDeleteRow';
import { WideIconButton } from '../../kit/WideIconButton';

interface QCColorStandardRowProps {
  part: QCJobStep;
  job: QCJob;
  /** Shows the scans of the standard. */
  onPress: () => void;
  onDelete?: () => void;
}

/** The standard of a part: its scans, or the product that defines it. */
export function QCColorStandardRow({ part, job, onPress, onDelete }: QCColorStandardRowProps) {
  const [isSwiping, setSwiping] = useState(false);
  const { settings, colorStandardScans, colorStandardProduct } = part;
  // The settings are given twice, as this row stands for the whole part and has no single
  // tolerance to offer.
  const { illuminant, observer } = resolveEntryConditions(settings, settings);
  // Missing scans count as zero. Only exactly 1 takes the singular text; 0 and 2 both take the
  // other.
  const count = colorStandardScans?.length ?? 0;
  const { standard_scan_count, standard_scan_count_one } = strings.quality_control;
  // A product goes before scans. Its row gets neither the press nor the state of the swipe.
  const row = colorStandardProduct ? (
    <ProductRow product={colorStandardProduct} />
  ) : (
    <WideIconButton
      iconTintColor={part.colorStandardHex(illuminant, observer, standardBatchForStep(part, job))}
      title={count === 1 ? standard_scan_count_one({ count }) : standard_scan_count({ count })}
      isSwiping={isSwiping}
      onPress={onPress}
      style={styles.scans}
    />
  );
  return (
    <View style={styles.frame}>
      {onDelete ? (
        <SwipeToDeleteRow handleDelete={onDelete} onSwipe={setSwiping}>
          {row}
        </SwipeToDeleteRow>
      ) : (
        row
      )}
    </View>
  );
}

/**
 * A component of its own, so that its hooks run only when there is a product; called in the row
 * above, they would be conditional, which React does not allow.
 */
function ProductRow({ product }: { product: Product }) {
  const { hex } = useProductColor(product);
  return <ColorRow hex={hex} lines={useDisplayText(product)} />;
}

/**
 * The frame cuts its content to the round corners, including what a swipe reveals behind the row.
 */
const styles = StyleSheet.create({
  frame: { marginVertical: verticalScale(4), borderRadius: 8, overflow: 'hidden' },
  // The frame has the space around it.
  scans: { marginVertical: 0 },
});
