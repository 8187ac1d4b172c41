/*
 * Stacks what is known of a colour: match details, a note, pictures and then tables of attributes.
 * The rows are gathered by hooks before anything is drawn, and the theme's options and the edition
 * decide which of them appear. Without a selected colour nothing is drawn at all.
 */
import { StyleSheet, View } from 'react-native';
import { useAppDims } from '@/app/hooks/storeHooks';
import type { ColorContainer, ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { extractExtraDataAsAttrs } from '@/color/items/extractExtraDataAsAttrs';
import { Product } from '@/color/Product';
import { pelmontProductAttrs } from '@/edition-features/pelmontCatalogue/pelmontAttributes';
import { verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { DisplayableAttributesList } from './attributes/DisplayableAttributesList';
import { useCMYK } from './attributes/useCMYK';
import { usePelmontAttributes } from './attributes/usePelmontAttributes';
import { useStandardWrapperColorAttrs } from './attributes/useStandardWrapperColorAttrs';
import { ProductMatchDetails } from './matchDetails/ProductMatchDetails';
import { ProductImages } from './ProductImages';
import { VerdaneNote } from './pelmont/VerdaneNote';

export interface ColorDetailsProps {
  standardWrapper?: ColorWrapper | null;
  sampleWrapper?: ColorWrapper | null;
  deltaE?: number | null;
}

/**
 * Joins the product's own attributes with the displayable filters, which only a Product has;
 * another container gives just its attributes.
 */
function attributesOf(product?: ColorContainer | null): FilterDescriptor[] {
  if (!product) return [];
  // Covers both calls and the spreading, so if either list fails, the other one is dropped too and
  // the table is empty while the page still opens.
  try {
    return [...product.attributes(), ...(product instanceof Product ? product.displayableFilters() : [])];
  } catch {
    return []; // Records of old versions may be damaged.
  }
}

/** All that is known of a color, below its banner. */
export function ProductDetailsContent(props: ColorDetailsProps) {
  const { standardWrapper } = props;
  const { height } = useAppDims();
  // May be missing. Then the table of the product becomes the last one, and the inks have no table
  // to join.
  const colorRows = useStandardWrapperColorAttrs({ standardWrapper });
  const cmykRow = useCMYK(standardWrapper?.selectedColor());
  const catalogueRows = usePelmontAttributes(standardWrapper, pelmontProductAttrs);
  // Stands below the hooks, since React needs the same hooks in the same order on each render.
  // They therefore have to cope with a missing wrapper.
  if (!standardWrapper?.selectedColor()) return null;
  const { hideMatchDetails, hideProductColorValues } = themeProvider.options.productDetails ?? {};
  // A list of one row or none, so it can be spread behind the colour rows: three colour rows and a
  // CMYK row make a table of four. Hiding the colour values takes away only this row here.
  const withInks = cmykRow && !hideProductColorValues ? [cmykRow] : [];
  return (
    <View style={styles.body}>
      {!hideMatchDetails && <ProductMatchDetails {...props} />}
      <VerdaneNote product={standardWrapper.product} />
      <ProductImages standardWrapper={standardWrapper} height={0.4 * height} />
      <DisplayableAttributesList attributes={extractExtraDataAsAttrs(standardWrapper)} />
      <View style={styles.gap} />
      <DisplayableAttributesList
        attributes={themeManager.isPelmont ? catalogueRows : attributesOf(standardWrapper.product)}
        isLastTable={!colorRows}
      />
      <DisplayableAttributesList isLastTable attributes={colorRows && [...colorRows, ...withInks]} />
    </View>
  );
}

const styles = StyleSheet.create({
  body: { width: '100%' },
  gap: { height: verticalScale(28) },
});
