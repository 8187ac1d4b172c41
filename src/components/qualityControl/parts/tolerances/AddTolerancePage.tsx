/*
 * Lets the user put together a new tolerance for a part and appends it to the part's settings. The
 * page waits for the part, then the form keeps a draft, conditions and print choice in its own
 * state. On each render toEntry turns these into an entry, or into nothing while they don't make
 * one, and that result enables the button. Later questions appear once a type is chosen.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { type ScrollViewInstance, StyleSheet } from 'react-native';
import { Alerts } from '@/app/alerts/Alerts';
import { strings } from '@/i18n/strings';
import type { RouteParams } from '@/navigation/RouteParams';
import type { QCJob } from '@/qc/records/QCJob';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { entryUsesConditions, resolveEntryConditions } from '@/qc/settings/conditions';
import { verticalScale } from '@/theme/scaling';
import { AppScrollView } from '@/ui/AppScrollView';
import { CmykProfileIntentChooser, type CmykSelection } from '../../cmyk/CmykProfileIntentChooser';
import { printingOf } from '../../cmyk/printingOf';
import { PageContainer } from '../../kit/QCSectionListPage';
import { QCSolidButton } from '../../kit/QCSolidButton';
import { ToleranceConditionsChooser } from '../../kit/ToleranceConditionsChooser';
import { changeSettings } from '../changePart';
import { usePart } from '../usePart';
import { ChoiceSection } from './ChoiceSection';
import { LimitFields } from './LimitFields';
import { offersGloss, type ToleranceDraft, toEntry, withCategory } from './newTolerance';
import { ToleranceTypeChoice } from './ToleranceTypeChoice';

/** Adds a limit to a part, chosen step by step. Nothing is stored before "Add". */
export function AddTolerancePage({ route: { params } }: { route: { params: RouteParams['AddTolerance'] } }) {
  // The form is mounted once the part is there, so its initial states can be read from the
  // settings.
  const { data } = usePart(params);
  return <PageContainer>{data && <NewTolerance {...data} />}</PageContainer>;
}

function NewTolerance({ part, job }: { part: QCJobStep; job: QCJob }) {
  const navigation = useNavigation();
  const page = useRef<ScrollViewInstance>(null);
  const { settings } = part;
  const isSingleScan = settings.numberOfSampleScans === 1;
  const hasGloss = offersGloss(part, job.instrumentFamily);

  // Without gloss there is no category to ask for, so the draft starts with colour. Choosing a
  // category later builds a new draft from the category and the scan count alone, so a type or
  // limits entered before don't carry over.
  const [draft, setDraft] = useState(() => withCategory(hasGloss ? undefined : 'color', isSingleScan));
  // A new entry has no conditions of its own yet, so the settings take the place of both the entry
  // and its fallback.
  const [conditions, setConditions] = useState(() => resolveEntryConditions(settings, settings));
  // Kept apart from the draft, so the choice outlasts a change of type or category.
  const [printing, setPrinting] = useState<CmykSelection>();
  const [isAdding, setAdding] = useState(false);

  const { type } = draft;
  const hasConditions = settings.perToleranceConditions === true;
  // Conditions go in only where the part has them per tolerance; otherwise undefined is passed,
  // even though the state holds a value.
  const entry = toEntry(draft, { conditions: hasConditions ? conditions : undefined, printing });

  async function add() {
    if (!entry) return;
    // Disables the button during the write, so that a second tap doesn't append the entry twice.
    setAdding(true);
    // The entry is appended to the list as stored at the time of writing, not to the one this page
    // was drawn with, so tolerances stored meanwhile are kept.
    const isStored = await changeSettings(part.uuid, (stored) => ({
      ...stored,
      tolerances: [...stored.tolerances, entry],
    }));
    // Comes before the result is looked at, so after a failed write the form is still filled in
    // and can be sent again.
    setAdding(false);
    if (!isStored) Alerts.GeneralError.show();
    else if (navigation.isFocused()) navigation.goBack();
  }

  const texts = strings.quality_control;
  return (
    <AppScrollView ref={page} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      {hasGloss && (
        <ChoiceSection<ToleranceDraft['category']>
          title={texts.tolerance_choose_domain}
          chosen={draft.category}
          choices={[
            { value: 'color', label: texts.tolerance_domain_color },
            { value: 'gloss', label: texts.tolerance_domain_gloss },
          ]}
          onChoose={(category) => setDraft(withCategory(category, isSingleScan))}
        />
      )}
      <ToleranceTypeChoice draft={draft} onChange={setDraft} scanCount={settings.numberOfSampleScans} />
      {type?.kind === 'cmyk' && (
        <CmykProfileIntentChooser
          value={printing}
          likely={settings.tolerances.map(printingOf).find((selection) => selection !== undefined)}
          onChange={setPrinting}
        />
      )}
      {type && hasConditions && entryUsesConditions(type) && (
        <ToleranceConditionsChooser value={conditions} onChange={setConditions} />
      )}
      {type && (
        <ChoiceSection title={texts.tolerance_thresholds_heading}>
          <LimitFields
            colored
            texts={draft.limits}
            onChange={(limits) => setDraft({ ...draft, limits })}
            // The keyboard takes its room first.
            onFocus={() => setTimeout(() => page.current?.scrollToEnd(), 120)}
          />
        </ChoiceSection>
      )}
      <QCSolidButton disabled={!entry || isAdding} onPress={() => void add()} style={styles.add}>
        {strings.buttons.add}
      </QCSolidButton>
    </AppScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: verticalScale(14), paddingTop: verticalScale(14) },
  add: { marginTop: verticalScale(10) },
});
