/*
 * Gathers the colour settings and leaves out rows according to the theme's options and the
 * edition. Each row reads its own value from a store hook, so a change redraws the row without
 * passing through the section. The check marks store their new value directly, while the other
 * rows open a page on which to choose. As the rows are components, the hooks of a row run only
 * while it is shown.
 */
import { useNavigation } from '@react-navigation/native';
import {
  useCMYKProfileAndIntent,
  useColorMode,
  useHideScanValues,
  useIlluminantAndObserver,
  useMetamerismEnabled,
} from '@/app/hooks/storeHooks';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { appTracker } from '@/app/tracking/appTracker';
import { observerName } from '@/color-science/conditions';
import { strings } from '@/i18n/strings';
import { useObserverSelectionScreen } from '@/navigation/actions/useObserverSelectionScreen';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { changeSetting } from '../changeSetting';
import { CheckboxSettingsItem } from '../rows/CheckboxSettingsItem';
import { Section } from '../rows/itemPrimitives';
import { SettingsItem } from '../rows/SettingsItem';
import { colorFormatText } from './colorFormatText';
import { DeltaFormulaItem } from './DeltaFormulaItem';
import { IlluminantItem } from './IlluminantItem';
import { MeasurementModeItem } from './MeasurementModeItem';

/** Under which conditions colours are matched, compared and read out. */
export function ColorSection() {
  // A missing option counts as false, so the rows for illuminant and observer appear unless a
  // theme forbids them.
  const { preventChangingIlluminant, preventChangingObserver, productDetails, scanDetails } =
    themeProvider.options;
  // The colour format is left out only when both the products and the scans hide their values; if
  // either still shows them, the format matters.
  const hidesScanValues = useHideScanValues();
  return (
    <Section title={strings.settings.color_settings}>
      <DeltaFormulaItem />
      {!scanDetails?.hideScanValuesAndPreventSaving?.preventChangingInSettings && <ScanValuesItem />}
      {!(productDetails?.hideProductColorValues && hidesScanValues) && <ColorFormatItem />}
      {!preventChangingIlluminant && <IlluminantItem />}
      {!preventChangingObserver && <ObserverItem />}
      <MeasurementModeItem />
      {(themeManager.isBrantix || themeManager.isQuilletColor) && <MetamerismItem />}
    </Section>
  );
}

function ScanValuesItem() {
  // The store holds "hidden" while the row asks about "shown", hence the negation in `checked`.
  // With `isHidden` false the box is ticked, and a tap stores true, which hides the values and
  // clears the tick.
  const isHidden = useHideScanValues();
  const { settings } = strings;
  // Title and description are picked as a pair, so that they can't come from different wordings.
  const [title, desc] = themeManager.isColorZephor
    ? [settings.show_scan_color_values, settings.show_scan_color_values_desc]
    : [settings.show_and_save_scans, settings.show_and_save_scans_desc];
  return (
    <CheckboxSettingsItem
      title={title}
      desc={desc}
      checked={!isHidden}
      onPress={() =>
        void SettingsManager.setHideScanColorValues(!isHidden).catch(appTracker.captureException)
      }
    />
  );
}

/**
 * The row needs both the colour mode and the CMYK profile, because `colorFormatText` makes its
 * text from the two.
 */
function ColorFormatItem() {
  const navigation = useNavigation();
  // Only the profile is taken here; the intent isn't part of the text.
  const [cmykProfile] = useCMYKProfileAndIntent();
  return (
    <SettingsItem
      title={strings.settings.color_format}
      desc={strings.settings.color_format_desc}
      text={colorFormatText(useColorMode(), cmykProfile)}
      onPress={() => navigation.navigate('ColorFormatScreen')}
    />
  );
}

function ObserverItem() {
  // Skips the first element, the illuminant, which has a row of its own.
  const [, observer] = useIlluminantAndObserver();
  // This hook supplies the navigation ready to use, given the present observer, so the row needs
  // no `useNavigation`.
  const { navigate } = useObserverSelectionScreen(observer);
  return (
    <SettingsItem
      title={strings.settings.std_observer}
      desc={strings.settings.std_observer_desc}
      text={observerName(observer)}
      onPress={navigate}
    />
  );
}

function MetamerismItem() {
  // The tap stores the opposite of this value, and the tick moves once the store reports the
  // change.
  const isEnabled = useMetamerismEnabled();
  return (
    <CheckboxSettingsItem
      title={strings.color_sensor.metamerism}
      desc={strings.color_sensor.metamerism_settings_desc}
      checked={isEnabled}
      onPress={() => void changeSetting('metamerism', !isEnabled, SettingsManager.setMetamerismEnabled)}
    />
  );
}
