/*
 * Draws one row of the store list: name and distance, store number, address, phone number and up
 * to two link buttons. It keeps no state; the parent says whether the row is selected and handles
 * the press. Texts that StoreInfo gives as empty are left out together with their line, and a
 * button without a URL isn't drawn.
 */
import { StyleSheet, View } from 'react-native';
import { navigationService } from '@/navigation/navigationService';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { SubtleDivider } from '@/ui/pagePrimitives';
import { TapArea } from '@/ui/TapArea';
import { Text } from '@/ui/text/Text';
import { selectedStoreColor } from './StoreMarker';
import type { NearbyStore } from './storeService';

interface StoreCellProps {
  store: NearbyStore;
  /**
   * Makes the name bold and gives it the colour of the selected marker, so that row and pin can be
   * matched by eye.
   */
  selected: boolean;
  onPress: () => void;
}

/** One store of the list, with the ways to reach it. */
export function StoreCell({ store: { store, distance }, selected, onPress }: StoreCellProps) {
  const { content, contentSubtle } = themeProvider.colors.card;
  // The name is nested in the text that holds the distance, so both flow as one paragraph and a
  // long name wraps together with it. The distance has two decimals: 1.5 is shown as (1.50 mi).
  return (
    <TapArea onPress={onPress}>
      <View style={styles.cell}>
        <Text large color={contentSubtle}>
          <Text
            large
            color={selected ? selectedStoreColor : content}
            fontWeight={selected ? 'bold' : 'normal'}
            style={styles.name}
          >
            {store.name}
          </Text>
          {` (${distance.toFixed(2)} mi)`}
        </Text>
        <Text medium color={content}>{`Pelmont‑Oster #${store.storeNumber}`}</Text>
        {store.shortFormattedAddress !== '' && (
          <Text medium color={content}>
            {store.shortFormattedAddress}
          </Text>
        )}
        {store.formattedPhoneNumber !== '' && (
          <Text large fontWeight="600" color={content}>
            {store.formattedPhoneNumber}
          </Text>
        )}
        <View style={styles.buttons}>
          <LinkButton title="Call Store" url={store.telephoneURL} />
          <LinkButton title="Directions" url={store.mapsURL} />
        </View>
      </View>
      <SubtleDivider />
    </TapArea>
  );
}

/** Absent when the service doesn't know where it leads. */
const LinkButton = ({ title, url }: { title: string; url?: string }) =>
  url ? (
    <SolidButton onPress={() => void navigationService.openURL(url)} style={styles.button}>
      {title}
    </SolidButton>
  ) : null;

/**
 * With flex 1 the two buttons share the row equally, and a single one fills it. The radius is half
 * the minimum height, which gives round ends.
 */
const styles = StyleSheet.create({
  cell: { gap: verticalScale(2), paddingHorizontal: scale(16), paddingVertical: verticalScale(12) },
  name: { textTransform: 'capitalize' },
  buttons: { flexDirection: 'row', gap: scale(12), marginTop: verticalScale(8) },
  button: { flex: 1, minHeight: 44, borderRadius: 22 },
});
