/*
 * Chooses at most one extra line for a product by asking which edition is running. Scans are
 * turned away first; then Mirvo gets a price band with an optional badge, Falcrest gets two
 * buttons that open web pages, and Brantix gets a warning about the measurement mode. The first
 * two work from the wrapper's product, the warning from the batch of the search result, so a
 * caller has to pass what its edition reads.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import {
  type ColorValue,
  Image,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { isScan } from '@/color/items/isScan';
import { MeasurementModeManager } from '@/instrument/modes/MeasurementModeManager';
import { navigationService } from '@/navigation/navigationService';
import { settings } from '@/platform/settings';
import { Brands } from '@/res/Images';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { hasVostrelGuarantee, priceBand, showsGuaranteeBadge } from './mirvoRules';

interface ProductflairProps {
  wrapper?: Pick<ColorWrapper, 'product'> | null;
  searchResult?: ProductSearchResult;
  /**
   * Read only for Falcrest, where it can take the buttons away. Left out, it takes nothing away.
   */
  deltaE?: number;
  /**
   * Read only for Mirvo, as is style; the other forms keep their own look.
   */
  tintColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
}

/** From this difference on the partner's product isn't offered for a colour. */
const tooFarToBuy = 2;

/** The extra line that some editions have under a product. */
export function Productflair({ wrapper, searchResult, deltaE, tintColor, style }: ProductflairProps) {
  const product = wrapper?.product;
  // Stands before the edition checks, so a scan gets no line in any of them.
  if (isScan(product)) return null;
  if (themeManager.isMirvo && product) {
    return <SteelFlair product={product} tintColor={tintColor} style={style} />;
  }
  if (themeManager.isFalcrest) {
    // With the limit at 2, a difference of 1.9 keeps the buttons and exactly 2 removes them.
    // Undefined and 0 are both falsy, so an unknown difference and a perfect match keep them too.
    return product && !(deltaE && deltaE >= tooFarToBuy) ? <BuyButtons product={product} /> : null;
  }
  // Needs no product, only a batch on the search result; without one there is nothing to compare.
  return themeManager.isBrantix && searchResult?.matching_batch ? (
    <OtherModeWarning batch={searchResult.matching_batch} />
  ) : null;
}

/**
 * The product without null and undefined, for the parts that are drawn only after the check for a
 * product.
 */
type Product = NonNullable<ColorWrapper['product']>;

function SteelFlair({ product, tintColor, style }: ProductflairProps & { product: Product }) {
  // Takes the product's first colour, not a selected one. Its conHex is only the fallback for the
  // text when no tintColor is given.
  const { conHex } = useProductColor(product.colors()[0]);
  return (
    <View style={[styles.row, style]}>
      <Text medium style={{ color: tintColor ?? conHex }}>
        {priceBand(product)}
      </Text>
      {hasVostrelGuarantee(product) && showsGuaranteeBadge(product) && (
        <Image source={Brands.mirvo.vostrel} resizeMode="contain" style={styles.badge} />
      )}
    </View>
  );
}

/** The colour was compared in another way than the user has chosen. */
function OtherModeWarning({ batch }: { batch: string }) {
  const targetBatch = useTargetBatch();
  // The result was matched in the batch that is the target now, so there is nothing to warn of.
  // The hook above has to run before this return, since React needs the same hooks on each render.
  if (batch === targetBatch) return null;
  return (
    <View style={[styles.row, styles.warning]}>
      <FontAwesome name="exclamation-triangle" size={scale(12)} color={brantixColorDefs.yellow} />
      <Text
        textSize={themeProvider.textSizes.small}
        fontWeight="300"
        color={themeProvider.colors.card.content}
      >
        {`${MeasurementModeManager.getMeasurementModeForBatch(batch)} MATCH`}
      </Text>
    </View>
  );
}

function BuyButtons({ product }: { product: Product }) {
  const { hex, conHex } = useProductColor(product.colors()[0]);
  // Turns an http address into an https one and leaves one that is https already as it is. A
  // product without the attribute gives undefined here.
  const address = new ThemedAttrHelper(product).valForAttr('product url')?.replace('http://', 'https://');
  // The titles serve as React keys below, so they must differ. The || sends both a missing and an
  // empty address to the home page.
  const buttons = [
    { title: 'Buy Now', url: address || settings.falcrest.homeUrl },
    { title: 'View in Trenvisor', url: settings.falcrest.modelViewerUrl },
  ];
  return (
    <View style={[styles.row, styles.buttons]}>
      {buttons.map(({ title, url }) => (
        <Pressable
          key={title}
          accessibilityRole="button"
          onPress={() => void navigationService.openURL(url)}
          style={[styles.button, { backgroundColor: conHex }]}
        >
          <Text bold medium center color={hex}>
            {title}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(4) },
  badge: { width: scale(12), height: scale(12) },
  warning: { marginTop: verticalScale(8) },
  buttons: { flexWrap: 'wrap', gap: scale(8), marginTop: verticalScale(6) },
  button: {
    maxWidth: '100%',
    borderRadius: scale(16),
    paddingHorizontal: scale(12),
    paddingVertical: verticalScale(6),
  },
});
