/*
 * Shows the choices for the one setting that the route names. The number of scans has a component
 * of its own, because it affects the tolerances too; the other settings take their rows from
 * `settingChoices`. Either way a choice reaches `change` as an edit function, and the page stays
 * open.
 */
import { ChoiceRow } from '@/components/settings/rows/ChoiceRow';
import type { RouteParams } from '@/navigation/RouteParams';
import type { QCJobStepSettings } from '@/qc/settings/QCJobStepSettings';
import { AppScrollView } from '@/ui/AppScrollView';
import { PageContainer } from '../../kit/QCSectionListPage';
import { changeSettings } from '../changePart';
import { usePart } from '../usePart';
import { SampleSizeChoice } from './SampleSizeChoice';
import { settingChoices } from './settingChoices';

interface ToleranceSettingPageProps {
  route: { params: RouteParams['SettingEditor'] };
}

/** Edits one setting of a part. Each choice is stored at once. */
export function ToleranceSettingPage({ route: { params } }: ToleranceSettingPageProps) {
  const { data, setData, reload } = usePart(params);
  if (!data) return <PageContainer />;
  const { part, ...others } = data;
  const { settings } = part;
  const { settingKey } = params;

  function change(edit: (stored: QCJobStepSettings) => QCJobStepSettings) {
    // Marks the new choice without waiting for the database. The same edit then runs on the stored
    // settings, so it must build its result from its argument alone. The reading afterwards brings
    // the page in line with what was stored.
    setData({ ...others, part: part.with({ settings: edit(settings) }) });
    void changeSettings(part.uuid, edit).then(reload);
  }
  return (
    <PageContainer>
      <AppScrollView keyboardShouldPersistTaps="handled">
        {settingKey === 'numberOfSampleScans' ? (
          <SampleSizeChoice settings={settings} change={change} />
        ) : (
          settingChoices[settingKey].map(({ id, title }) => (
            <ChoiceRow
              key={id}
              title={title}
              selected={id === settings[settingKey]}
              onPress={() => change((stored) => ({ ...stored, [settingKey]: id }))}
            />
          ))
        )}
      </AppScrollView>
    </PageContainer>
  );
}
