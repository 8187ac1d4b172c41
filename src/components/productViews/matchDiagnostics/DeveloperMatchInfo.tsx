/*
 * Draws a small diagnostic box under a product that was found by colour. The outer component drops
 * results without a colour term or chain entry, the next one asks whether the user is a developer
 * who has switched the display on, and the last one draws. The verdict comes from diagnoseMatch,
 * which gets the served priorities and the user's difference formula; here it only becomes
 * colours, badges and lines of text.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDeltaEType, useDevFeatures } from '@/app/hooks/storeHooks';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { BATCH_ADJUSTED, type BatchedLabColor } from '@/color/BatchedLabColor';
import { observerText } from '@/color-science/conditions';
import { toNumber } from '@/lib/json';
import { toFixedText } from '@/lib/toFixedText';
import type { ChainEntry, ProductSearchResult } from '@/search/ProductSearchResult';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { fixedWidthTypeface } from '@/ui/text/fixedWidthTypeface';
import { Text } from '@/ui/text/Text';
import type { TextProps } from '@/ui/text/themedText';
import { type DiagnosedSearch, diagnoseMatch } from './diagnoseMatch';
import { usePriorityMatrix } from './usePriorityMatrix';
import type { MatchPriorities } from './validatePriority';

interface DeveloperMatchInfoProps {
  /** The search that found the product. */
  search?: DiagnosedSearch;
  searchResult: ProductSearchResult;
}

interface MatchProps extends Required<DeveloperMatchInfoProps> {
  chainEntry: NonNullable<ChainEntry>;
}

const green = '#34c759';
const red = '#ff3b30';
const purple = '#8944ab';
const grey = '#8e8e93';

/** Shows developers who ask for it how a product was matched, and whether that is consistent. */
export function DeveloperMatchInfo({ search, searchResult }: DeveloperMatchInfoProps) {
  // Checked before the inner component exists, so rows without a colour match run none of its
  // hooks. The check also narrows both values to the required props below.
  const chainEntry = searchResult.matching_chain_entry;
  if (!search?.color_term || !chainEntry) return null;
  return <ColorMatchInfo search={search} searchResult={searchResult} chainEntry={chainEntry} />;
}

function ColorMatchInfo(props: MatchProps) {
  // React needs the same hooks in the same order on each render, so all three are called before
  // the condition is looked at.
  const matrix = usePriorityMatrix();
  const { is_developer } = useCurrentUser();
  const { showDevMatchInfo } = useDevFeatures();
  return is_developer && showDevMatchInfo ? <MatchInfo {...props} matrix={matrix} /> : null;
}

function MatchInfo({
  chainEntry,
  search,
  searchResult,
  matrix,
}: MatchProps & { matrix: MatchPriorities | null }) {
  // Has to stay above the early return for missing details, since a hook can't be skipped on some
  // renders.
  const formula = useDeltaEType();
  // A priority that can't be read as a number counts as 0, so the check then finds no earlier step
  // unless one has a priority below 0.
  const priority = toNumber(chainEntry.priority) ?? 0;
  const details = searchResult.match_details;
  if (!details) {
    return (
      <Box>
        <Header color={grey}>
          <Value bold text={`PRIO ${priority}`} />
          <Value text="no match_details" style={styles.missing} />
        </Header>
      </Box>
    );
  }
  const { input_lab, matching_lab } = details;
  // While the matrix is still null, the priority counts as valid and only the colour difference
  // can raise a fault. The box is worked out again once the matrix arrives.
  const { deltaE, expectedPriority, faults } = diagnoseMatch({
    search,
    searchResult,
    details,
    priority,
    matrix,
    formula,
  });
  // Green stands for no faults at all. If step 3 was used where step 1 fits, the header reads
  // "PRIO 3" and "expected 1". An adjusted scan shows its badge in place of both, but a fault in
  // its priority still turns the dot red and is listed below.
  return (
    <Box>
      <Header color={faults.length === 0 ? green : red}>
        <Value bold text={`∆E ${toFixedText(deltaE, 3)}`} />
        <Value text="·" />
        {input_lab.batch === BATCH_ADJUSTED ? (
          <Badge color={purple} text="ADJUSTED" />
        ) : (
          <>
            <Value bold text={`PRIO ${priority}`} />
            {expectedPriority !== undefined && <Badge color={red} text={`expected ${expectedPriority}`} />}
          </>
        )}
      </Header>
      <LabRow label="SCAN" lab={input_lab} />
      <LabRow label="PROD" lab={matching_lab} />
      {faults.length > 0 && (
        <View style={styles.faults}>
          {faults.map((fault) => (
            <Value key={fault} text={fault} />
          ))}
        </View>
      )}
    </Box>
  );
}

/** The row below may be painted in any colour. */
const Box = ({ children }: { children: ReactNode }) => {
  // The two digits added to the colour are its opacity, 66 in hex being 40 percent. This works
  // only while the theme gives the colour as six hex digits.
  const { background, contentSubtle } = themeProvider.colors.card;
  return (
    <View style={[styles.box, { backgroundColor: background, borderColor: `${contentSubtle}66` }]}>
      {children}
    </View>
  );
};

const Header = ({ color, children }: { color: string; children: ReactNode }) => (
  <View style={styles.line}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    {children}
  </View>
);

/**
 * The other props come after the defaults, so a caller can replace size and colour; its style is
 * merged after the typeface and adds to it.
 */
const Value = ({ text, style, ...props }: Omit<TextProps, 'children'> & { text: string }) => (
  <Text
    textSize={themeProvider.textSizes.small}
    color={themeProvider.colors.card.content}
    {...props}
    style={[{ fontFamily: fixedWidthTypeface() }, style]}
  >
    {text}
  </Text>
);

const Badge = ({ color, text }: { color: string; text: string }) => (
  <View style={[styles.pill, { backgroundColor: color }]}>
    <Value bold color="#ffffff" text={text} />
  </View>
);

/**
 * A missing and an empty tag both become a dash.
 */
const tagText = (tag?: string) => (tag === BATCH_ADJUSTED ? 'adj' : tag || '-');

function LabRow({ label, lab }: { label: string; lab: BatchedLabColor }) {
  const { L, a, b, batch, model, illuminant, observer } = lab;
  const { contentSubtle } = themeProvider.colors.card;
  const pills = [
    `${tagText(batch)} / ${tagText(model)}`,
    `${illuminant || '-'} / ${observerText(observer) || '-'}`,
  ];
  // Padding each number to five characters, "74.0" to " 74.0", lines up the columns of the scan
  // and product rows, which works because the typeface has a fixed width.
  return (
    <View>
      <View style={styles.line}>
        <Value bold color={contentSubtle} text={label} />
        <Value text={[L, a, b].map((value) => toFixedText(value, 1).padStart(5)).join('  ')} />
      </View>
      <View style={styles.line}>
        {pills.map((text) => (
          <View key={text} style={[styles.pill, { backgroundColor: `${contentSubtle}33` }]}>
            <Value text={text} />
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 6, marginTop: 6, padding: scale(8), borderWidth: 1, borderRadius: 8 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6, marginTop: 2 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  missing: { fontStyle: 'italic', opacity: 0.6 },
  pill: { paddingHorizontal: 6, paddingVertical: 1, borderRadius: 6 },
  faults: { padding: 6, borderRadius: 6, backgroundColor: `${red}26` },
});
