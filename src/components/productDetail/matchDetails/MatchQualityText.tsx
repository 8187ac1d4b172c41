/*
 * Compares the batches in which the two colors have measured values and shows a red band when they
 * give no common ground. The band is for system administrators; for other users the batches aren't
 * even gathered.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { verticalScale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';

interface MatchQualityTextProps {
  standardWrapper: ColorWrapper;
  sampleWrapper: ColorWrapper;
}

/**
 * Undefined when no color is selected or it has no batched values, which warningOf tells apart
 * from a list.
 */
const batchesOf = (wrapper: ColorWrapper): string[] | undefined =>
  wrapper
    .selectedColor()
    ?.toColorSearchTerm()
    .batchedLabs()
    ?.map(({ batch }) => batch);

/**
 * Null means that nothing needs to be said. The tests go from the worst case down, and the last
 * one is reached only with two filled lists.
 */
function warningOf(standard?: string[], sample?: string[]): string | null {
  if (!standard && !sample) {
    return 'Quality of match  is poor, neither reference or sample color have instrument defined colors.';
  }
  const untrustable = 'Quality of match is untrustable,';
  if (!sample?.length) return `${untrustable} sample color does not have instrument defined colors.`;
  if (!standard?.length) return `${untrustable} reference color does not have instrument defined colors.`;
  // One shared batch is enough: a sample with a and b against a standard with b and c passes
  // through b, while a alone against b alone gets the last warning.
  if (sample.some((batch) => standard.includes(batch))) return null;
  return `${untrustable} the standard and the sample do not share a common instrument defined color.`;
}

/** Tells the maker's staff when a match rests on data that can't be compared. */
export const MatchQualityText = memo(({ standardWrapper, sampleWrapper }: MatchQualityTextProps) => {
  const isAdministrator = useCurrentUser().user?.is_system_admin;
  const warning = isAdministrator && warningOf(batchesOf(standardWrapper), batchesOf(sampleWrapper));
  if (!warning) return null;
  return (
    <View style={styles.band}>
      <Text center medium color="#FFFFFF">
        {warning}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  band: { width: '100%', padding: verticalScale(12), backgroundColor: 'rgba(255, 0, 0, 0.65)' },
});
