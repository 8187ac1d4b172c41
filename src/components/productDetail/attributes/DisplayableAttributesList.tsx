/*
 * Draws attributes as table rows of two shapes: a descriptor with vals becomes a row of lettered
 * columns, one without becomes a single text or a link. The look options travel unchanged from the
 * table through row and column to AttrText, which turns them into color and text size. A missing
 * or empty list draws nothing, not even the header.
 */
import type { ReactElement } from 'react';
import { StyleSheet, type TextStyle, TouchableOpacity, View } from 'react-native';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { updateMirvoAttrs } from '@/components/productViews/mirvoRules';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface TableLook {
  /** The colors of a card, not of the page. */
  cardMode?: boolean;
  /**
   * Smaller text and tighter padding; it takes precedence over the wide padding of the Pelmont
   * edition.
   */
  compact?: boolean;
}

interface DisplayableAttributesListProps extends TableLook {
  attributes?: FilterDescriptor[] | null;
  header?: ReactElement;
  /** Leaves out the line below the last row. */
  isLastTable?: boolean;
}

/** A table of attributes, whatever they describe. */
export function DisplayableAttributesList({
  attributes,
  header,
  isLastTable = false,
  ...look
}: DisplayableAttributesListProps) {
  if (!attributes?.length) return null;
  // Keys and dividers below go by this result, not by the given list, so the last row is found
  // even if the number of rows changes here.
  const rows = updateMirvoAttrs(attributes);
  return (
    <View style={styles.table}>
      {header}
      {rows.map((attribute, index) => (
        <Attr
          // Keys may repeat, and the rows of a table never change places.
          // biome-ignore lint/suspicious/noArrayIndexKey: see above
          key={`${attribute.k}-${index}`}
          attribute={attribute}
          hasDivider={!isLastTable || index < rows.length - 1}
          {...look}
        />
      ))}
    </View>
  );
}

/**
 * Looked up at each call, unlike the style sheet below, which is built once when the module loads.
 */
const contentColor = ({ cardMode }: TableLook) => {
  const { card, primary } = themeProvider.colors;
  return (cardMode ? card : primary).content;
};

interface AttrProps extends TableLook {
  attribute: FilterDescriptor;
  hasDivider: boolean;
}

function Attr({ attribute, hasDivider, ...look }: AttrProps) {
  const { k, kt, v = '', vt, vals } = attribute;
  // Judges v, not the displayed vt, and only by how it begins, in small letters. A row without v
  // falls back to an empty text and so is no link, and neither is a row with vals.
  const isLink = !vals && /^(http|www)/.test(v);
  // Made before the choice below so that links and plain rows share one layout. A row of columns
  // is titled by k, a single text by kt, or by k if kt is missing.
  const row = (
    <View style={[styles.row, look.compact ? styles.compact : themeManager.isPelmont && styles.wide]}>
      <AttrText {...look} weight="300" style={vals ? styles.key : styles.keyText}>
        {(vals ? k : kt) ?? k}
      </AttrText>
      {vals ? (
        vals.map((value) => <SubValue key={value.k} {...look} name={value.k} value={value.v} />)
      ) : (
        <AttrText {...look} selectable={!isLink} weight="bold" style={styles.value}>
          {isLink ? strings.products.tapToView : (vt ?? '')}
        </AttrText>
      )}
    </View>
  );
  // The divider lies outside the touchable, so pressing it doesn't open the link.
  return (
    <>
      {isLink ? (
        <TouchableOpacity accessibilityRole="link" onPress={() => void navigationService.openURL(v)}>
          {row}
        </TouchableOpacity>
      ) : (
        row
      )}
      {hasDivider && <View style={[styles.divider, { backgroundColor: contentColor(look) }]} />}
    </>
  );
}

/**
 * Goes by the letter alone, whatever notation the row is in. A letter not listed, such as L, gives
 * undefined, and AttrText then uses the normal content color.
 */
const pelmontChannelColors: Record<string, string | undefined> = { R: '#B71234', G: '#6cb245', B: '#1292DB' };

interface SubValueProps extends TableLook {
  name: string;
  value: string;
}

const SubValue = ({ name, value, ...look }: SubValueProps) => (
  <View style={styles.column}>
    <AttrText {...look} weight="300" color={themeManager.isPelmont ? pelmontChannelColors[name] : undefined}>
      {name}
    </AttrText>
    <AttrText {...look} selectable weight="bold">
      {value}
    </AttrText>
  </View>
);

interface AttrTextProps extends TableLook {
  children: string;
  weight: TextStyle['fontWeight'];
  color?: string;
  selectable?: boolean;
  style?: TextStyle;
}

/**
 * Takes compact and cardMode out of the props so that the spread doesn't hand them on to Text. A
 * color given explicitly wins over the one from the theme.
 */
const AttrText = ({ weight, color, compact, cardMode, ...props }: AttrTextProps) => (
  <Text
    {...props}
    fontWeight={weight}
    color={color ?? contentColor({ cardMode })}
    textSize={compact ? 8 : themeProvider.textSizes.medium}
  />
);

/**
 * Widths are shares of what padding and gaps leave: with three values the key gets 1.2 / (1.2 + 3
 * × 0.75), about 35%, with four about 29%, as long as no column needs more for its digits.
 */
const styles = StyleSheet.create({
  table: { width: '100%' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    gap: scale(8),
    paddingHorizontal: scale(18),
    paddingVertical: verticalScale(9),
  },
  compact: { paddingHorizontal: scale(6), paddingVertical: verticalScale(2) },
  wide: { paddingHorizontal: scale(24) },
  key: { flex: 1.2 },
  // Libraries write their keys as they like.
  keyText: { flex: 1.2, textTransform: 'capitalize' },
  value: { flex: 2, textAlign: 'right' },
  // Never narrower than its digits.
  column: { flex: 0.75, minWidth: 'auto', alignItems: 'flex-end', gap: verticalScale(2) },
  divider: { alignSelf: 'center', width: '90%', height: 1, opacity: 0.2 },
});
