/*
 * Draws the choices for one sample on a background of the steel's own color. The card holds no
 * state: each control shows a field of options and reports a change to that field, and the parent
 * passes the new options back down.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { ProductHeader } from '@/components/productDetail/header/ProductHeader';
import { scale, verticalScale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';
import { Option } from './Option';
import { QuantStepper } from './QuantStepper';
import type { SampleOptions } from './useSampleRequest';

interface SampleCardProps {
  wrapper: ColorWrapper;
  /**
   * Choices are stored as positions in the lists below, so areaIndex 1 means Coastal. Reordering a
   * list changes what a stored index stands for.
   */
  options: SampleOptions;
  /**
   * Gets just the field that changed, such as { quant: 3 }, so the receiver has to merge it into
   * the others.
   */
  onChange: (change: Partial<SampleOptions>) => void;
}

/**
 * The upper limit for each card; the stepper itself allows going down to 0.
 */
const maxQuantity = 5;

/** A steel, for what use the sample is meant, and how many are wanted. */
export function SampleCard({ wrapper, options, onChange }: SampleCardProps) {
  const { hex, conHex } = useProductColor(wrapper);
  return (
    <View style={[styles.card, { backgroundColor: hex }]}>
      <ProductHeader compact standardWrapper={wrapper} />
      <Row label="Zone" color={conHex}>
        <Option
          opts={['Zone 1', 'Zone 2']}
          selectedIndex={options.zoneIndex}
          onSelectedIndexChange={(zoneIndex) => onChange({ zoneIndex })}
        />
      </Row>
      <Row label="Area" color={conHex}>
        <Option
          opts={['Inland', 'Coastal']}
          selectedIndex={options.areaIndex}
          onSelectedIndexChange={(areaIndex) => onChange({ areaIndex })}
        />
      </Row>
      <Row label="Application" color={conHex}>
        <Option
          opts={['Roof', 'Wall']}
          selectedIndex={options.appIndex}
          onSelectedIndexChange={(appIndex) => onChange({ appIndex })}
        />
      </Row>
      <Row label="Quantity" color={conHex}>
        <QuantStepper value={options.quant} onChange={(quant) => onChange({ quant })} max={maxQuantity} />
      </Row>
    </View>
  );
}

interface RowProps {
  label: string;
  color: string;
  children: ReactNode;
}

/**
 * The fixed label width makes the controls of all four rows begin at the same edge.
 */
const Row = ({ label, color, children }: RowProps) => (
  <View style={styles.row}>
    <Text bold medium color={color} style={styles.label}>
      {label}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: { gap: verticalScale(8), paddingBottom: verticalScale(16) },
  row: { flexDirection: 'row', alignItems: 'center', marginHorizontal: '7.5%' },
  label: { width: scale(88) },
});
