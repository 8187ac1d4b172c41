/*
 * Fills the banner of a color with its title, texts, notes, values and gloss, or with a notation
 * for an Orvik color that has one. ProductHeader picks the wrapper, decides between the two
 * banners and finds out whether there is a choice of colors. Banner then lays out the lines, and
 * leaves out most of them where the choice comes with a product image. Background and text colors
 * come from useProductColor for the wrapper that is shown.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { getScan } from '@/color/items/getScan';
import { isCorvaneProduct, isOrvikProduct } from '@/color/items/productLibrary';
import { getNotationForOrvikColor } from '@/color/orvik/getNotationForOrvikColor';
import type { OrvikColorNotation } from '@/color-science/orvik/orvikData';
import { Productflair } from '@/components/productViews/Productflair';
import { useDisplayText } from '@/components/productViews/ProductSearchResultItem';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { ColorNotationManipulator } from '@/ui/color/ColorNotationManipulator';
import { ColorText } from '@/ui/color/ColorText';
import { LinearGlossGauge } from '@/ui/color/gloss/LinearGlossGauge';
import { MeasurementModeText } from '@/ui/color/MeasurementModeText';
import { useHidesColorValues } from '@/ui/color/useHidesColorValues';
import { Text } from '@/ui/text/Text';
import {
  ColorTextWrapper,
  FirstLineWrapper,
  NotesText,
  SubTitleText,
  TitleText,
  TopSection,
} from './bannerParts';
import { PelmontBoldCodeText } from './PelmontBoldCodeText';
import { ProductColorSelector } from './ProductColorSelector';
import { TitleQrButton } from './TitleQrButton';

export interface ProductHeaderProps extends ViewProps {
  standardWrapper?: ColorWrapper | null;
  /** Shown when there is no standard. */
  sampleWrapper?: ColorWrapper | null;
  /**
   * Index into the colors of the product; it matters only where the circles are shown.
   */
  selectedColorIndex?: number;
  onColorSelected?: (index: number) => void;
  hideNotes?: boolean;
  deltaE?: number | null;
  /** On a page about something else: no choice of colours, and no room for what the colour's own page puts there. */
  compact?: boolean;
}

/** The name of a colour and its values, painted upon itself. The banner around it changes with each scroll step. */
export const ProductHeader = memo(
  ({
    standardWrapper,
    sampleWrapper,
    selectedColorIndex = 0,
    onColorSelected,
    compact = false,
    ...props
  }: ProductHeaderProps) => {
    const wrapper = standardWrapper ?? sampleWrapper;
    // A PaletteItem stands for the product itself, while other wrappers hand out the one they
    // hold. Without a wrapper, a product or a color in it there is nothing to paint, and the next
    // line stops there.
    const product = wrapper instanceof PaletteItem ? wrapper : wrapper?.product;
    if (!wrapper || !product?.colors().length) return null;
    // An Orvik product may have no notation; it then gets the ordinary banner below.
    const notation = isOrvikProduct(product) ? getNotationForOrvikColor(product) : undefined;
    if (notation) return <OrvikBanner {...props} wrapper={wrapper} notation={notation} />;
    // Of a saved product the user has chosen a colour already.
    const hasChoice = !compact && !(wrapper instanceof PaletteItem) && product.colors().length > 1;
    // A product with three colors and an image shows only its title line and the circles on its
    // own page. With compact set, hasChoice is false and so is hasLittleRoom, so the texts return
    // and the circles go.
    return (
      <Banner
        {...props}
        wrapper={wrapper}
        selector={
          hasChoice && (
            <ProductColorSelector
              product={product}
              selectedColorIndex={selectedColorIndex}
              onColorSelected={onColorSelected}
            />
          )
        }
        compact={compact}
        hasLittleRoom={hasChoice && product.hasImage()}
      />
    );
  },
);

interface OrvikBannerProps extends ViewProps {
  wrapper: ColorWrapper;
  notation: OrvikColorNotation;
}

/**
 * A style from the caller replaces the default padding as a whole and is not merged with it.
 */
function OrvikBanner({ wrapper, notation, style }: OrvikBannerProps) {
  const { hex } = useProductColor(wrapper);
  return (
    <TopSection color={hex} style={style ?? styles.notation}>
      <ColorNotationManipulator selectedColorNotation={notation} />
    </TopSection>
  );
}

interface BannerProps extends Pick<ProductHeaderProps, 'hideNotes' | 'deltaE' | 'compact'>, ViewProps {
  wrapper: ColorWrapper;
  /**
   * The row of circles, or false where there is no choice, which renders as nothing.
   */
  selector: React.ReactNode;
  /**
   * Leaves out everything between the title line and the selector.
   */
  hasLittleRoom: boolean;
}

function Banner({
  wrapper,
  selector,
  hasLittleRoom,
  hideNotes = false,
  deltaE,
  compact,
  ...props
}: BannerProps) {
  const { hex, conHex } = useProductColor(wrapper);
  // Source of the display texts. The first becomes the title and the others subtitles; its own
  // title steps in only when the list is empty, as a destructuring default applies to undefined.
  const named = wrapper instanceof PaletteItem ? wrapper : wrapper.product;
  // Colours without attributes have no texts in editions that choose these from them.
  const [title = named?.title(), ...subtitles] = useDisplayText(named);
  const { isPelmont, isKelvor } = themeManager;
  // A saved item carries its own notes. For other wrappers they come from the scan, and where
  // getScan finds none there are no notes.
  const notes = wrapper instanceof PaletteItem ? wrapper.notes : getScan(wrapper)?.extra_data.notes;
  // False in other editions, which React Native accepts as no style. With a massive_plus of 40 the
  // title gets a size of 52.
  const pelmontTitle = isPelmont && {
    fontSize: 1.3 * themeProvider.textSizes.massive_plus,
    fontWeight: 'normal' as const,
  };
  // A gloss of 0 still gets its gauge, because the test is against undefined and not for truth.
  // RoomForActions is left out for Kelvor, where TopBannerActions draws nothing that would need
  // the space.
  return (
    <TopSection color={hex} {...props}>
      <FirstLineWrapper>
        <TitleText color={conHex} style={pelmontTitle}>
          {title}
        </TitleText>
        <TitleQrButton wrapper={wrapper} color={conHex} />
      </FirstLineWrapper>
      {!hasLittleRoom && (
        <>
          {subtitles.map((subtitle, index) => (
            <Subtitle key={subtitle} color={conHex} isCode={index === 0}>
              {subtitle}
            </Subtitle>
          ))}
          {!hideNotes && notes && (
            <NotesText numberOfLines={2} color={conHex}>
              {notes}
            </NotesText>
          )}
          <View style={styles.mode}>
            <MeasurementModeText productForSearch={wrapper} />
          </View>
          <ColorDetails wrapper={wrapper} />
          {wrapper.selectedColor()?.gloss !== undefined && (
            <View style={styles.gloss}>
              <LinearGlossGauge wrapper={wrapper} tintColor={conHex} fillColor={hex} />
            </View>
          )}
          <FirstLineWrapper>
            <Productflair wrapper={wrapper} deltaE={deltaE ?? undefined} />
          </FirstLineWrapper>
          {!isKelvor && !compact && <RoomForActions />}
        </>
      )}
      {selector}
    </TopSection>
  );
}

/** As high as the glyphs of the buttons over it, which a browser may enlarge like texts. */
const RoomForActions = () => <Text textSize={scale(32)}> </Text>;

interface SubtitleProps {
  children: string;
  color: string;
  /**
   * True for the first text after the title. It changes the look only in the Pelmont edition.
   */
  isCode: boolean;
}

/**
 * The first subtitle in Pelmont is split by PelmontBoldCodeText into a bold and a normal part;
 * other subtitles are drawn as they come.
 */
const Subtitle = ({ children, color, isCode }: SubtitleProps) => (
  <SubTitleText color={color} style={themeManager.isPelmont && styles.pelmontSubtitle}>
    {themeManager.isPelmont && isCode ? (
      <PelmontBoldCodeText code={children} color={color} fontSize={themeProvider.textSizes.large} />
    ) : (
      children
    )}
  </SubTitleText>
);

/**
 * Both reads come before the return because useHidesColorValues is a hook and has to run on each
 * render. The values are left out if there is no selected color, if the hook hides them, or if the
 * product is a Corvane one.
 */
function ColorDetails({ wrapper }: { wrapper: ColorWrapper }) {
  const isHidden = useHidesColorValues(wrapper);
  const color = wrapper.selectedColor();
  if (!color || isHidden || isCorvaneProduct(wrapper)) return null;
  return (
    <ColorTextWrapper>
      <ColorText colorProvider={color} />
    </ColorTextWrapper>
  );
}

const styles = StyleSheet.create({
  pelmontSubtitle: { paddingLeft: scale(2) },
  mode: { marginTop: verticalScale(8), marginLeft: '7.5%' },
  gloss: { width: '100%', paddingHorizontal: '7.5%' },
  notation: { paddingTop: scale(24), paddingBottom: scale(28) },
});
