/*
 * Asks up to four questions about a new tolerance: the statistic, ΔE or components, the colour
 * space, and the type itself. It keeps no state; an answer goes to onChange as a whole new draft,
 * and the next render derives from that draft which questions to show. An answer to an earlier
 * question empties the type chosen later on. For gloss just the first question can appear, because
 * withStat sets its type along with the statistic.
 */
import { strings } from '@/i18n/strings';
import type { ToleranceEntry } from '@/qc/settings/QCJobStepSettings';
import { toleranceTypeLabel } from '@/qc/settings/toleranceLabels';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { ChoiceSection } from './ChoiceSection';
import { type ToleranceDraft, withStat, withType } from './newTolerance';
import { colorSpaces, deltaTypes } from './toleranceTypes';

interface ToleranceTypeChoiceProps {
  draft: ToleranceDraft;
  onChange: (draft: ToleranceDraft) => void;
  /** How many scans a run takes of the part. */
  scanCount: number;
}

/** Asks what is judged, once it is known whether it's colour or gloss. */
export function ToleranceTypeChoice({ draft, onChange, scanCount: count }: ToleranceTypeChoiceProps) {
  const { category, stat, tab, space, type } = draft;
  const texts = strings.quality_control;
  // The colour questions wait for a statistic, since withType leaves the limits empty without one.
  // With one scan the first question is hidden, so the draft must already carry its statistic, as
  // withCategory sees to when told that there is a single scan.
  const asksForColor = category === 'color' && stat !== undefined;
  // On the components tab this stays undefined until a space is chosen, which hides the last
  // question. After CMYK it holds five types: C, M, Y, K and dE.
  const types = tab === 'deltaE' ? deltaTypes : space?.types;
  return (
    <>
      {category && count > 1 && (
        <ChoiceSection<ToleranceEntry['stat']>
          title={texts.tolerance_choose_stat}
          chosen={stat}
          choices={[
            { value: 'centroid', label: texts.tolerance_stat_centroid },
            { value: 'max', label: texts.tolerance_stat_max },
          ]}
          onChoose={(chosen) => onChange(withStat(draft, chosen))}
        >
          {stat && (
            <Text medium color={themeProvider.colors.primary.contentSubtle}>
              {stat === 'centroid'
                ? texts.tolerance_stat_centroid_explain({ count })
                : texts.tolerance_stat_max_explain({ count })}
            </Text>
          )}
        </ChoiceSection>
      )}
      {asksForColor && (
        <ChoiceSection<ToleranceDraft['tab']>
          title={texts.tolerance_choose_type}
          chosen={tab}
          choices={[
            { value: 'deltaE', label: 'ΔE' },
            { value: 'components', label: texts.tolerance_components },
          ]}
          onChoose={(chosen) => onChange({ ...draft, tab: chosen, space: undefined, type: undefined })}
        />
      )}
      {asksForColor && tab === 'components' && (
        <ChoiceSection
          title={texts.tolerance_choose_color_space}
          chosen={space}
          choices={colorSpaces.map((value) => ({ value, label: value.title }))}
          onChoose={(chosen) => onChange({ ...draft, space: chosen, type: undefined })}
        />
      )}
      {asksForColor && types && (
        <ChoiceSection
          title={tab === 'deltaE' ? texts.tolerance_choose_metric : texts.tolerance_choose_component}
          chosen={type}
          choices={types.map((value) => ({ value, label: toleranceTypeLabel(value) }))}
          onChoose={(chosen) => onChange(withType(draft, chosen))}
        />
      )}
    </>
  );
}
