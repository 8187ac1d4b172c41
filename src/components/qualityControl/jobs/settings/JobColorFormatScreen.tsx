/*
 * Lets the owner of a job choose its colour format and what goes with it: illuminant and observer,
 * or a CMYK profile and intent. All choices, also those that come back from the two picker pages,
 * go through one function that shows the change at once, stores it and then reads the job again.
 * The settings of the app serve as defaults where the job has none of its own.
 */
import { type StaticScreenProps, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Alerts } from '@/app/alerts/Alerts';
import { useCMYKProfileAndIntent, useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { profileFileLabel } from '@/color/cmyk/profileFileLabel';
import { type ColorFormat, formatUsesConditions } from '@/color/readout/colorFormats';
import { parseIlluminant, parseObserver } from '@/color-science/conditions';
import { CmykRows } from '@/components/settings/colorFormat/CmykRows';
import { FormatRow } from '@/components/settings/colorFormat/FormatRow';
import { FORMAT_OPTIONS } from '@/components/settings/colorFormat/formatOptions';
import { ItemDesc } from '@/components/settings/rows/itemPrimitives';
import { strings } from '@/i18n/strings';
import type { RouteParams } from '@/navigation/RouteParams';
import type { QCJobSettings } from '@/qc/records/QCJob';
import { scale } from '@/theme/scaling';
import { AppScrollView } from '@/ui/AppScrollView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { cmykPickerCallbacks } from '../../cmyk/cmykPickerCallbacks';
import { Loader } from '../../kit/Loader';
import { ToleranceConditionsChooser } from '../../kit/ToleranceConditionsChooser';
import { useJob } from '../useJob';
import { changeJobSettings } from './changeJobSettings';

/** How a job writes colours. Each choice is stored at once. */
export function JobColorFormatScreen({ route }: StaticScreenProps<RouteParams['JobColorFormat']>) {
  const { jobUUID } = route.params;
  const navigation = useNavigation();
  const { data: job, hasLoaded, setData, reload } = useJob(jobUUID);
  const [cmykProfile, cmykIntent] = useCMYKProfileAndIntent();
  const [illuminant, observer] = useIlluminantAndObserver();
  // An undefined job can mean that it is still loading or that it doesn't exist, and hasLoaded
  // tells the two apart.
  const isMissing = hasLoaded && !job;
  useEffect(() => {
    // Leaving is a side effect and so can't happen during the render. The loader below covers the
    // moment until then.
    if (isMissing) navigation.goBack();
  }, [isMissing, navigation]);
  if (!job) return <Loader text={strings.common.loading} />;

  const { settings } = job;
  const isCmyk = settings.colorFormat === 'cmyk';
  // Takes a function instead of finished settings because it runs twice: on the settings shown and
  // on those stored when its turn comes. If an illuminant is chosen right after a format, its
  // second run gets settings that already have the new format. So next must build on its argument,
  // not on settings from this render.
  async function change(next: (stored: QCJobSettings) => QCJobSettings) {
    // Others can open the page and see the settings, but their taps and picker answers end here.
    if (!job?.isOwnedByCurrentUser) return;
    setData((shown) => shown?.with({ settings: next(shown.settings) }));
    // A refused write and a thrown error both end in the same alert. The reload then replaces what
    // was shown early with what is stored, which takes a failed change back.
    if (!(await changeJobSettings(jobUUID, next).catch(() => false))) Alerts.NotSaved.show();
    await reload();
  }
  // Fills in only what is missing. A job that goes to cmyk without a profile gets the app's
  // profile and intent, with null for empty ones, while a profile it already has stays. Illuminant
  // and observer are set as a pair, and only if the job has no illuminant, so one stored with D50
  // keeps its conditions. A condition that is false spreads to nothing.
  const chooseFormat = (colorFormat: ColorFormat) =>
    change((stored) => ({
      ...stored,
      colorFormat,
      ...(colorFormat === 'cmyk' &&
        !stored.cmykProfile && { cmykProfile: cmykProfile || null, cmykIntent: cmykIntent || null }),
      ...(formatUsesConditions(colorFormat) && !stored.illuminant && { illuminant, observer }),
    }));

  // Route params should be serializable, so the picker gets a token for the registered callback
  // instead of the function itself.
  const chooseProfile = () =>
    navigation.navigate('CmykProfilePicker', {
      selectedId: settings.cmykProfile ?? undefined,
      callbackToken: cmykPickerCallbacks.register(
        // Another profile may not have the intent.
        (chosen) => void change((stored) => ({ ...stored, cmykProfile: chosen, cmykIntent: null })),
      ),
    });
  const chooseIntent = () => {
    // Intents are picked from a certain profile, so without one there is nothing to open.
    if (!settings.cmykProfile) return;
    navigation.navigate('CmykIntentPicker', {
      profileId: settings.cmykProfile,
      selectedIntent: settings.cmykIntent ?? undefined,
      callbackToken: cmykPickerCallbacks.register(
        (chosen) => void change((stored) => ({ ...stored, cmykIntent: chosen })),
      ),
    });
  };

  const { color_format_footer_cmyk, color_format_footer_standard } = strings.settings;
  // A missing or unreadable illuminant or observer is replaced for display by the app's, each on
  // its own. Nothing is stored until the user chooses.
  return (
    <OuterWrapper>
      <AppScrollView>
        {FORMAT_OPTIONS.map(({ id, title }) => (
          <FormatRow
            key={id}
            title={title}
            selected={id === settings.colorFormat}
            onPress={() => {
              // A tap on the selected format would only cause a needless write and reload.
              if (id !== settings.colorFormat) void chooseFormat(id);
            }}
          />
        ))}
        {formatUsesConditions(settings.colorFormat) && (
          <View style={styles.padded}>
            <ToleranceConditionsChooser
              value={{
                illuminant: parseIlluminant(settings.illuminant) ?? illuminant,
                observer: parseObserver(settings.observer) ?? observer,
              }}
              onChange={(conditions) => void change((stored) => ({ ...stored, ...conditions }))}
            />
          </View>
        )}
        {isCmyk && (
          <CmykRows
            profile={settings.cmykProfile ? profileFileLabel(settings.cmykProfile) : ''}
            intent={settings.cmykIntent ?? ''}
            chooseProfile={chooseProfile}
            chooseIntent={chooseIntent}
          />
        )}
        <ItemDesc style={styles.footer}>
          {isCmyk ? color_format_footer_cmyk : color_format_footer_standard}
        </ItemDesc>
      </AppScrollView>
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  padded: { paddingHorizontal: scale(12) },
  footer: { padding: scale(12) },
});
