/*
 * Draws one brand as a pressable row that starts with the name as text and swaps it for a logo
 * once the image has loaded. The logo's address is built from the brand name, encoded so that
 * spaces and signs such as "&" survive in a path. Selection belongs to the owner; the row itself
 * remembers just whether its logo came.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useState } from 'react';
import { Image, Pressable, StyleSheet } from 'react-native';
import { settings } from '@/platform/settings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { pressedState } from '@/ui/pressedState';
import { Text } from '@/ui/text/Text';

interface BrandItemProps {
  brandName: string;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * Shared by the row and the logo, so that the logo keeps its proportion when the row height
 * changes.
 */
const rowHeight = verticalScale(56);

/** A brand by its name, and by its logo as soon as that has come. */
export function BrandItem({ brandName, isSelected, onPress }: BrandItemProps) {
  // Stays false when the image fails, which leaves the name standing. It is not reset for another
  // brandName, so a list must key its rows by brand.
  const [hasLogo, setHasLogo] = useState(false);
  const { selectedContent, card, primary } = themeProvider.colors;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={brandName}
      {...pressedState(isSelected)}
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        { backgroundColor: (isSelected ? selectedContent : card).background, opacity: pressed ? 0.7 : 1 },
      ]}
    >
      {!hasLogo && (
        <Text large fontWeight="500" color={(isSelected ? selectedContent : primary).content}>
          {brandName}
        </Text>
      )}
      <Image
        source={{ uri: `${settings.brandLogosUrl}/v1/${encodeURIComponent(brandName)}.png` }}
        resizeMode="contain"
        onLoad={() => setHasLogo(true)}
        style={[styles.logo, !hasLogo && styles.coming]}
      />
      {isSelected && <FontAwesome name="check" size={scale(18)} color={selectedContent.content} />}
    </Pressable>
  );
}

/**
 * The logo takes 70% of the row height at a ratio of 10 to 3: a row of 56 gives 39.2 by about
 * 130.7. While it is coming, it is laid over the row without taking space, so the name keeps its
 * place.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: rowHeight,
    borderRadius: scale(8),
    paddingHorizontal: scale(16),
    marginHorizontal: scale(12),
    marginBottom: verticalScale(8),
  },
  logo: { height: rowHeight * 0.7, width: (rowHeight * 0.7 * 10) / 3 },
  /** Only what is drawn is loaded. */
  coming: { position: 'absolute', opacity: 0 },
});
