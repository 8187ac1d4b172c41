import { strings } from '@/i18n/strings';
import { coming } from '@/navigation/comingPages';
import { close, plain } from '@/navigation/headers';
import { paramsOf, type Routes, type ScreenProps } from '@/navigation/route';
import type { QCJobStepSettings } from '@/qc/settings/QCJobStepSettings';
import { NavTextButton } from '@/ui/header/NavTextButton';

/** Which part a page edits. It reads the part itself, at each focus. */
interface PartParams {
  jobUUID: string;
  jobStepUUID: string;
  title?: string;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** `isNew`: going back without a change takes the part away again. */
    JobStepEditor: PartParams & { isNew?: boolean };
    ScanStandard: PartParams;
    AddProductStandard: PartParams;
    AddSavedColor: PartParams;
    SettingEditor: PartParams & { settingKey: Exclude<keyof QCJobStepSettings, 'tolerances'> };
    ToleranceEntryEditor: PartParams & { entryId: string };
    AddTolerance: PartParams;
    /** `token`: names what gets the choice, see `cmykChoices.ts`. */
    CmykProfilePicker: { token: string; title?: string };
    CmykIntentPicker: { token: string; title?: string };
  }
}

const titled = (fallback: () => string) => (props: ScreenProps) => {
  const { title } = paramsOf(props);
  return typeof title === 'string' && title !== '' ? title : fallback();
};

const done = ({ navigation }: Required<ScreenProps>) => ({
  headerRight: () => (
    <NavTextButton
      title={strings.buttons.done}
      onPress={() => {
        if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
      }}
    />
  ),
});

export const partRoutes: Routes = {
  JobStepEditor: { screen: coming('QualityControl'), options: plain(titled(() => 'Job Step')) },
  ScanStandard: { screen: coming('QualityControl'), options: plain('Define Standard', done) },
  AddProductStandard: { screen: coming('QualityControl'), options: plain('Select Standard') },
  AddSavedColor: { screen: coming('QualityControl'), options: plain('Select Saved Color', done) },
  SettingEditor: { screen: coming('QualityControl'), options: plain(titled(() => 'Edit Setting')) },
  ToleranceEntryEditor: {
    screen: coming('QualityControl'),
    options: plain(titled(() => strings.quality_control.tolerances_section)),
  },
  AddTolerance: {
    screen: coming('QualityControl'),
    options: close(titled(() => strings.quality_control.add_tolerance)),
  },
  CmykProfilePicker: {
    screen: coming('QualityControl'),
    options: close(titled(() => strings.settings.cmyk_profile)),
  },
  CmykIntentPicker: {
    screen: coming('QualityControl'),
    options: close(titled(() => strings.settings.cmyk_intent)),
  },
};
