/*
 * Asks three questions with two answers each and shows the years of guarantee that follow from
 * them and from the steel's attributes. Each answer is held as an index, 0 or 1, and a change of
 * any of them renders the page again with a newly calculated number. Nothing is stored, so the
 * answers are gone when the screen is unmounted.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { ProductHeader } from '@/components/productDetail/header/ProductHeader';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { navigationService } from '@/navigation/navigationService';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { settings } from '@/platform/settings';
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { calculateWarranty } from './calculateWarranty';
import { type PictureChoice, Selector, type SelectorProps } from './Selector';

const { documentUrl, picturesUrl } = settings.mirvoGuarantee;

/**
 * The slash is added here, so picturesUrl is expected without one at its end.
 */
const choice = (text: string, picture: string): PictureChoice => ({
  text,
  imageSource: `${picturesUrl}/${picture}`,
});

/**
 * Left and right carry meaning in all three questions: their indexes pick the place in the table
 * of years, where zone 2 adds 4, coastal 2 and wall 1. Zone 2, inland, wall gives 4 + 0 + 1 = 5,
 * which is 30 years in the row for a solid Lucenta steel. Swapping two pictures would show the
 * wrong years.
 */
const zone = {
  header: 'Choose Zone',
  left: choice('Zone 1', 'zone-1.jpg'),
  right: choice('Zone 2', 'zone-2.jpg'),
};
const area = {
  header: 'Choose area',
  left: choice('Inland', 'forest-m.jpg'),
  right: choice('Coastal', 'coast-2.jpg'),
};
const application = {
  header: 'Choose external application',
  left: choice('Roof', 'roof.jpg'),
  right: choice('Wall', 'siding.jpg'),
};

/** How long the guarantee for a steel lasts on the user's building. */
export function VostrelScreen() {
  // Either param will do; the wrapper wins if both are given.
  const wrapper = useNavigationParam<ColorWrapper>('wrapper');
  const paletteItem = useNavigationParam<PaletteItem>('paletteItem');
  // With all three at 0 the page opens with the years for zone 1, inland, roof, before anything is
  // pressed.
  const [zoneIndex, setZoneIndex] = useState(0);
  const [areaIndex, setAreaIndex] = useState(0);
  const [applicationIndex, setApplicationIndex] = useState(0);
  const subject = wrapper ?? paletteItem;
  // Comes after the hooks, since React needs the same hooks in each render.
  if (!subject) return null;

  // A steel that fits no row of the table gives "??", which is then shown in place of the number.
  const attributes = new ThemedAttrHelper(subject.product);
  return (
    <OuterWrapper withHeaderInset>
      <AppScrollView contentContainerStyle={styles.page}>
        <ProductHeader compact standardWrapper={subject} />
        <Question {...zone} selectedIndex={zoneIndex} onSelect={setZoneIndex} />
        <Question {...area} selectedIndex={areaIndex} onSelect={setAreaIndex} />
        <Question {...application} selectedIndex={applicationIndex} onSelect={setApplicationIndex} />
        <Text huge center primary style={styles.heading}>
          Vostrel® Guarantee
        </Text>
        <Text bold center primary textSize={2.25 * themeProvider.textSizes.huge}>
          {calculateWarranty(attributes, zoneIndex, areaIndex, applicationIndex)}
        </Text>
        <Text huge center primary>
          years
        </Text>
        <Text
          huge
          center
          primary
          accessibilityRole="link"
          onPress={() => void navigationService.openURL(documentUrl)}
          style={[styles.heading, styles.link]}
        >
          Learn more about the Vostrel® Guarantee
        </Text>
      </AppScrollView>
    </OuterWrapper>
  );
}

/**
 * Takes out the header and passes the rest on, so each question above can be spread into it as one
 * object.
 */
const Question = ({ header, ...selector }: SelectorProps & { header: string }) => (
  <>
    <Text huge center primary style={styles.heading}>
      {header}
    </Text>
    <Selector {...selector} />
  </>
);

const styles = StyleSheet.create({
  page: { alignItems: 'center' },
  heading: { paddingVertical: verticalScale(12) },
  link: { textDecorationLine: 'underline' },
});
