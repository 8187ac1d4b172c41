/*
 * Registers the pages around a part: its editor, the ways to give it a standard, its settings and
 * tolerances, and the CMYK pickers. The module augmentation adds the parameters of these pages to
 * the shared `RouteParams`, and `partRoutes` pairs the same names with a screen and its header. A
 * new page needs an entry in both, under one name.
 */
import { strings } from '@/i18n/strings';
import { close, plain } from '@/navigation/headers';
import { paramsOf, type Routes, type ScreenProps } from '@/navigation/route';
import type { QCJobStepSettings } from '@/qc/settings/QCJobStepSettings';
import { CmykIntentPickerScreen } from '../cmyk/CmykIntentPickerScreen';
import { CmykProfilePickerScreen } from '../cmyk/CmykProfilePickerScreen';
import { doneButton, menuButton } from '../kit/headerButtons';
import { QCJobStepEditor } from './editor/QCJobStepEditor';
import type { PartParams } from './PartParams';
import { ScanStandard } from './scanStandard/ScanStandard';
import { ToleranceSettingPage } from './setting/ToleranceSettingPage';
import { AddProductStandardScreen } from './standards/AddProductStandardScreen';
import { AddSavedColorScreen } from './standards/AddSavedColorScreen';
import { AddTolerancePage } from './tolerances/AddTolerancePage';
import { ToleranceEntryEditorPage } from './tolerances/ToleranceEntryEditorPage';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** `isNew`: going back without a change takes the part away again. */
    JobStepEditor: PartParams & { isNew?: boolean; readOnly?: boolean };
    ScanStandard: PartParams;
    AddProductStandard: PartParams;
    AddSavedColor: PartParams;
    SettingEditor: PartParams & {
      /**
       * The setting page can't edit the two keys left out here. `settingChoices` derives its own
       * keys from this type, so a key that is let in also needs a list of choices there.
       */
      settingKey: Exclude<keyof QCJobStepSettings, 'tolerances' | 'perToleranceConditions'>;
    };
    ToleranceEntryEditor: PartParams & { entryId: string };
    AddTolerance: PartParams;
    /** `callbackToken`: names who gets the choice, see `cmykPickerCallbacks`. */
    CmykProfilePicker: { callbackToken: string; selectedId?: string; title?: string };
    CmykIntentPicker: { callbackToken: string; profileId: string; selectedIntent?: string; title?: string };
  }
}

/**
 * Makes a header title from the parameters a page was opened with. A `title` of 'Gloss' gives
 * 'Gloss', while a missing, empty or non-string one gives the fallback. The fallback is a
 * function, so that its text is looked up when the title is needed and not when this module loads.
 */
const titled = (fallback: () => string) => (props: ScreenProps) => {
  const { title } = paramsOf(props);
  return typeof title === 'string' && title !== '' ? title : fallback();
};

const done = { headerRight: doneButton };

export const partRoutes: Routes = {
  JobStepEditor: { screen: QCJobStepEditor, options: plain(titled(() => 'Job Step')) },
  ScanStandard: { screen: ScanStandard, options: plain('Define Standard', done) },
  AddProductStandard: { screen: AddProductStandardScreen, options: plain('Select Standard') },
  AddSavedColor: { screen: AddSavedColorScreen, options: plain('Select Saved Color', done) },
  SettingEditor: { screen: ToleranceSettingPage, options: plain(titled(() => 'Edit Setting')) },
  ToleranceEntryEditor: {
    screen: ToleranceEntryEditorPage,
    options: plain(
      titled(() => strings.quality_control.tolerances_section),
      { headerRight: menuButton },
    ),
  },
  AddTolerance: {
    screen: AddTolerancePage,
    options: close(titled(() => strings.quality_control.add_tolerance)),
  },
  CmykProfilePicker: {
    screen: CmykProfilePickerScreen,
    options: close(titled(() => strings.settings.cmyk_profile)),
  },
  CmykIntentPicker: {
    screen: CmykIntentPickerScreen,
    options: close(titled(() => strings.settings.cmyk_intent)),
  },
};
