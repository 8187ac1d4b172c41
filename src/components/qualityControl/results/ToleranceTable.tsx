/*
 * Sets measured values beside their warn and fail limits. ToleranceTable finds the limit of each
 * result by id, sorts the pairs, splits them into colour and gloss and draws a ToleranceRow for
 * each. The column header and the row can also be used without measurements, and then both leave
 * out the measured column. Header and rows share their widths and the same row style, which keeps
 * the columns aligned.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { asJudged } from '@/qc/judging/asJudged';
import { worstResult } from '@/qc/judging/classify';
import type { ToleranceEntryResult } from '@/qc/judging/evaluateTolerances';
import { judgedDecimals } from '@/qc/judging/judgedDecimals';
import type { ToleranceEntry } from '@/qc/settings/QCJobStepSettings';
import { compareToleranceEntries } from '@/qc/settings/sortToleranceEntries';
import { toleranceDomain, toleranceValueDigits } from '@/qc/settings/toleranceLabels';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { ToleranceLabelBlock } from '../kit/ToleranceLabelBlock';
import { ResultPill } from './ResultPill';
import { failTextColor, formatToleranceValue, resultTextColor } from './resultLook';

/**
 * Used by header and rows alike; a width changed in just one of them would shift its column.
 */
const measuredWidth = scale(64);
const limitWidth = scale(48);

/**
 * A function instead of a constant, so that the colour is read from the theme at each render and
 * not once at load.
 */
const subtle = () => themeProvider.colors.primary.contentSubtle;

interface CellProps {
  text: string;
  width: number;
  color: ColorValue;
  size: number;
  bold?: boolean;
}

/**
 * The width is a minimum. Text that doesn't fit is first made smaller, down to 0.7 of its size, so
 * from 20 to 14 at most.
 */
const Cell = ({ text, width, color, size, bold }: CellProps) => (
  <Text
    numberOfLines={1}
    adjustsFontSizeToFit
    minimumFontScale={0.7}
    textAlign="right"
    color={color}
    textSize={size}
    fontWeight={bold ? 'bold' : '600'}
    style={{ minWidth: width }}
  >
    {text}
  </Text>
);

/**
 * The empty view takes the place of the labels and pushes the titles over their columns.
 * showMeasured has to agree with whether the rows are given a measurement.
 */
export function ToleranceColumnHeader({ showMeasured = false }: { showMeasured?: boolean }) {
  const { tolerance_measured_label, tolerance_warn_label, tolerance_fail_label } = strings.quality_control;
  const title = { color: subtle(), size: themeProvider.textSizes.small };
  return (
    <View style={styles.row}>
      <View style={styles.label} />
      {showMeasured && <Cell {...title} text={tolerance_measured_label} width={measuredWidth} />}
      <Cell {...title} text={tolerance_warn_label} width={limitWidth} />
      <Cell {...title} text={tolerance_fail_label} width={limitWidth} />
    </View>
  );
}

interface ToleranceRowProps {
  /** Nothing for a limit that the part no longer has. */
  def?: ToleranceEntry;
  /**
   * Without it the row has no measured cell at all, whereas a measurement whose value is null
   * keeps its cell, in the subtle colour.
   */
  measured?: ToleranceEntryResult;
  singleScan?: boolean;
}

/** A limit, beside what was measured. */
export function ToleranceRow({ def, measured, singleScan }: ToleranceRowProps) {
  // Limits of gloss can have a decimal, though gloss itself is shown without.
  const usual = def?.kind === 'gloss' ? 1 : toleranceValueDigits(def);
  // Value and limits are written with the same number of decimals, so they can be compared by eye.
  // judgedDecimals can settle that number only where there is both a limit and a measurement;
  // otherwise the usual one holds.
  const digits = def && measured ? judgedDecimals(measured.value, def, usual) : usual;
  const { huge, large, medium } = themeProvider.textSizes;
  const { yellow } = brantixColorDefs;
  // Without a limit the id of the result stands in for the label, and both limit cells are
  // formatted from undefined.
  return (
    <View style={styles.row}>
      <View style={styles.label}>
        {def ? (
          <ToleranceLabelBlock entry={def} singleScan={singleScan} />
        ) : (
          <Text primary textSize={large}>
            {measured?.id}
          </Text>
        )}
      </View>
      {measured && (
        <Cell
          bold
          text={formatToleranceValue(measured.value, digits)}
          width={measuredWidth}
          size={huge}
          color={measured.value === null ? subtle() : resultTextColor(measured.result)}
        />
      )}
      <Cell
        text={formatToleranceValue(def?.warn, digits)}
        width={limitWidth}
        size={medium}
        color={def ? yellow : subtle()}
      />
      <Cell
        text={formatToleranceValue(def?.fail, digits)}
        width={limitWidth}
        size={medium}
        color={def ? failTextColor : subtle()}
      />
    </View>
  );
}

interface ToleranceTableProps {
  entries: readonly ToleranceEntryResult[];
  defs: readonly ToleranceEntry[];
  singleScan?: boolean;
}

/** Results beside their limits; colour and gloss apart where a part has both. */
export function ToleranceTable({ entries, defs, singleScan }: ToleranceTableProps) {
  // The map makes a new array, so sorting leaves the caller's entries as they were. Pairs with a
  // limit are sorted by it and come first: with a limit only on a, the comparison gives 0 - 1 =
  // -1. Two without one give 0 and keep their order.
  const rows = entries
    .map((measured) => {
      // A result whose limit is gone finds nothing here, but it stays in the table.
      const def = defs.find(({ id }) => id === measured.id);
      return { measured, def: def && asJudged(def, [measured]) };
    })
    .sort((a, b) =>
      a.def && b.def ? compareToleranceEntries(a.def, b.def) : Number(!a.def) - Number(!b.def),
    );
  // A result without a limit has no known domain and so lands in the colour group.
  const isGloss = ({ def }: (typeof rows)[number]) => def !== undefined && toleranceDomain(def) === 'gloss';
  const { tolerance_domain_color, tolerance_domain_gloss } = strings.quality_control;
  // Empty groups are dropped, so the number of groups tells whether titles are needed.
  const groups = [
    { title: tolerance_domain_color, rows: rows.filter((row) => !isGloss(row)) },
    { title: tolerance_domain_gloss, rows: rows.filter(isGloss) },
  ].filter((group) => group.rows.length > 0);
  // Without results nothing is drawn, not even the column header.
  if (groups.length === 0) return null;
  // If both groups have rows, each gets a title and a pill with the worst of its results. A single
  // group goes without, as there is nothing to tell it apart from.
  return (
    <View>
      <ToleranceColumnHeader showMeasured />
      {groups.map((group) => (
        <View key={group.title}>
          {groups.length > 1 && (
            <View style={styles.group}>
              <Text bold color={subtle()} textSize={themeProvider.textSizes.small} style={styles.groupTitle}>
                {group.title}
              </Text>
              <ResultPill
                width={scale(100)}
                result={worstResult(group.rows.map(({ measured }) => measured.result))}
              />
            </View>
          )}
          {group.rows.map((row) => (
            <ToleranceRow key={row.measured.id} {...row} singleScan={singleScan} />
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * The label takes all the width that the number columns leave, which lines these up at the right
 * edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(6), paddingVertical: verticalScale(5) },
  label: { flex: 1 },
  group: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: verticalScale(8),
  },
  groupTitle: { textTransform: 'uppercase', letterSpacing: 0.5 },
});
