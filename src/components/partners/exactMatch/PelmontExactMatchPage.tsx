/*
 * Shows a formulation scan as a code with a form for the user's notes. The screen picks the scan
 * from the navigation param and waits with a spinner until there is a fitting one; a saved color
 * passes through useSavedColor first. On the page, useJobFields supplies the record and the texts,
 * and the name among them goes into the code that useFormulationCode builds. The save button and
 * the guard against leaving share one save function, whose answer decides whether the page may
 * close.
 */
import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { currentSession } from '@/account/currentSession';
import { AlertManager } from '@/app/alerts/AlertManager';
import { Alerts } from '@/app/alerts/Alerts';
import { useProductColor } from '@/app/hooks/useProductColor';
import { appTracker } from '@/app/tracking/appTracker';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { ColorDetailsForm } from '@/components/palettes/details/ColorDetailsForm';
import { PelmontShareFindButtons } from '@/components/productDetail/header/PelmontShareFindButtons';
import { useDynamicNavHeaderForProductColor } from '@/components/productDetail/useDynamicNavHeaderForProductColor';
import { useSavedColor } from '@/components/productDetail/useSavedColor';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { isTolvaneFormulationScan } from '@/edition-features/formulationScan';
import { strings } from '@/i18n/strings';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { capture } from '@/platform/capture';
import { host } from '@/platform/host';
import { keyboard } from '@/platform/keyboard';
import { share } from '@/platform/share';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { AppScrollView } from '@/ui/AppScrollView';
import { LinearGlossGauge } from '@/ui/color/gloss/LinearGlossGauge';
import { Text } from '@/ui/text/Text';
import { almostWhite } from './almostWhite';
import { CodeBox } from './CodeBox';
import { FloatingButtons } from './FloatingButtons';
import { useFormulationCode } from './useFormulationCode';
import { useJobFields } from './useJobFields';

/** The scan that the match page or a product's page hands over. */
export function PelmontExactMatchScreen() {
  const given = useNavigationParam<ColorWrapper>('wrapper');
  const [wrapper, setWrapper] = useState(given);
  // React renders again at once when state is set during rendering, and the comparison ends the
  // loop. A param that goes away later leaves the last scan in place.
  if (given && given !== wrapper) setWrapper(given);
  if (!wrapper || !isTolvaneFormulationScan(wrapper)) {
    return (
      <View style={styles.waiting}>
        <ActivityIndicator size="large" color="#808080" />
      </View>
    );
  }
  // The key mounts a new page for another saved color. Without it the form's state would live on,
  // and text typed for one color would be merged into the next.
  return wrapper instanceof PaletteItem ? (
    <SavedColorMatch key={wrapper.uuid} item={wrapper} />
  ) : (
    <PelmontExactMatchPage wrapper={wrapper} />
  );
}

/**
 * A component of its own, since a hook may not be called for some wrappers and left out for others
 * in the same component.
 */
const SavedColorMatch = ({ item }: { item: PaletteItem }) => (
  <PelmontExactMatchPage wrapper={useSavedColor(item)} />
);

/** A scan as a code by which the partner's stores mix its paint, and what the user notes about it. */
export function PelmontExactMatchPage({ wrapper }: { wrapper: ColorWrapper }) {
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  const { hex, conHex } = useProductColor(wrapper);
  const job = useJobFields(wrapper);
  const { record, details, hasChanges } = job;
  // The name is taken as it stands in the form, saved or not, so the code follows the typing.
  // Waiting for isLoaded keeps a first code from being built with the empty name that the form
  // starts with.
  const code = useFormulationCode({
    wrapper,
    record,
    colorName: details.name,
    isReady: job.isLoaded,
  });
  // Holds as valid until the form reports otherwise.
  const [isNameValid, setNameValid] = useState(true);
  // Kept from the first render, so that leaving is checked against the session in which the page
  // was opened.
  const [session] = useState(currentSession);
  // The part that becomes the shared picture: code, gloss gauge and form, but not the floating
  // buttons. Its view sets collapsable to false because Android may otherwise flatten it away and
  // leave nothing to capture.
  const region = useRef<ViewInstance>(null);
  useDynamicNavHeaderForProductColor(wrapper, undefined, { showHeaderRight: true });

  // Answers false for an invalid name as well as for a failed store. In both cases the user has
  // already seen an alert, so callers need not show another.
  async function save(): Promise<boolean> {
    if (isNameValid) return job.save();
    const { color_name_invalid_characters_alert_title, color_name_invalid_characters_alert_desc } =
      strings.pelmont;
    AlertManager.showAlert(
      color_name_invalid_characters_alert_title,
      color_name_invalid_characters_alert_desc,
    );
    return false;
  }

  // Holds the page back only while there are changes. The action that was stopped arrives in data,
  // and dispatching it again completes the same navigation, be it a back step or something else.
  usePreventRemove(hasChanges, ({ data }) => {
    const leave = () => navigation.dispatch(data.action);
    // Nothing could be saved any more, and the user is on the way to the sign-in.
    if (!session.isCurrent()) return leave();
    // The first callback leaves only after save has answered true, so an invalid name or a failed
    // store keeps the page open with the text in it. The second leaves without saving.
    Alerts.UnsavedChangesDialog.show(() => void save().then((isSaved) => isSaved && leave()), leave);
  });

  async function sharePicture() {
    keyboard.dismiss();
    // Sent before the picture is taken, so it also counts attempts that fail afterwards. The id is
    // undefined as long as no record is loaded.
    appTracker.trackExactMatchShared({ platform: host.os, scanId: record?.uuid });
    try {
      const url = await capture(region, { format: 'jpg' });
      if (url) await share.file({ url, mimeType: 'image/jpeg', title: 'Get Your Color' });
    } catch {
      // Nothing was lost, and the button is still there.
    }
  }

  return (
    <View style={[styles.page, { backgroundColor: hex }]}>
      <AppScrollView
        contentInsetAdjustmentBehavior="never"
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <View ref={region} collapsable={false} style={{ backgroundColor: hex }}>
          <View style={[styles.head, host.os === 'ios' && { paddingTop: top + verticalScale(12) }]}>
            <Text bold center color={conHex} textSize={themeProvider.textSizes.massive}>
              {strings.pelmont.custom_color_match}
            </Text>
            <CodeBox code={code} />
            <Text center large color={conHex}>
              {strings.pelmont.redeem_at_store_pos}
            </Text>
            <PelmontShareFindButtons
              color={conHex}
              onShare={() => void sharePicture()}
              onFindStore={() => navigation.navigate('POStoreFinder')}
            />
          </View>
          <View style={styles.job}>
            <LinearGlossGauge showGU wrapper={wrapper} tintColor="#000000" fillColor={almostWhite} />
            <ColorDetailsForm
              forceLightColors
              showValidationWarning
              details={details}
              onChange={job.setDetails}
              onValidationChange={setNameValid}
            />
          </View>
        </View>
      </AppScrollView>
      <FloatingButtons
        wrapper={wrapper}
        details={details}
        hasChanges={hasChanges}
        handleSave={() => void save()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFFFFF' },
  page: { flex: 1 },
  content: { paddingBottom: verticalScale(80) },
  head: { alignItems: 'center', gap: verticalScale(12), paddingVertical: verticalScale(12) },
  job: { gap: verticalScale(16), padding: scale(16), backgroundColor: almostWhite },
});
