/*
 * Shows how to open the shutter and, unless themeManager.isPelmont is set, offers a switch to
 * ignore the warnings about it. The choice takes effect in two places at different times: each
 * press hands it to ignoreCapWarnings at once, while the config of the scan manager gets it when
 * the user continues. Both take it from one local state, which starts as off whenever the page is
 * mounted.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { DeviceScanManager } from '@/instrument/DeviceScanManager';
import { ignoreCapWarnings } from '@/instrument/scanning/ignoreCapWarnings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { FloatingActionBar } from '@/ui/buttons/FloatingActionBar';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { AnimatedErrorText } from './AnimatedErrorText';
import { ShutterCapAnimation } from './ShutterCapAnimation';

/** After a scan of the closed shutter: how to open it. */
export function ShutterClosedNoticeScreen() {
  const navigation = useNavigation();
  const [ignoreScanCapDetection, setIgnoreScanCapDetection] = useState(false);

  const toggle = () => {
    // Worked out once, so that the value to be stored and the one on the page can't differ.
    const isIgnoring = !ignoreScanCapDetection;
    // If it can't be stored it holds until the next start.
    ignoreCapWarnings(isIgnoring).catch(() => {});
    // Doesn't wait for the storing, so the switch answers at once and keeps its position even if
    // that fails.
    setIgnoreScanCapDetection(isIgnoring);
  };

  const goOn = () => {
    // The rest of the config is copied, so one field changes. With the switch untouched it is set
    // to false. Leaving the page in another way skips this step.
    DeviceScanManager.setConfig({ ...DeviceScanManager.config, ignoreScanCapDetection });
    navigation.goBack();
  };

  return (
    <OuterWrapper>
      <AppScrollView contentContainerStyle={styles.page}>
        <ShutterCapAnimation direction="open" />
        <Text primary large style={styles.text}>
          {strings.pelmont.calibration_message_during_scanning}
        </Text>
        {!themeManager.isPelmont && <IgnoreWarnings isOn={ignoreScanCapDetection} onPress={toggle} />}
      </AppScrollView>
      <FloatingActionBar noTabBar buttons={[{ label: strings.common.continue, onPress: goOn }]} />
    </OuterWrapper>
  );
}

/**
 * Keeps no state: isOn alone drives the hint, the check mark, the border and what a screen reader
 * is told. Switching on also shakes the hint, because its isVisible becomes true.
 */
function IgnoreWarnings({ isOn, onPress }: { isOn: boolean; onPress(): void }) {
  const { content, contentSubtle, border } = themeProvider.colors.primary;
  // Transparent instead of left out, so both keep their space and nothing jumps when the switch
  // changes. The hint needs this style, as AnimatedErrorText renders its message even when
  // isVisible is false.
  const shownWhenOn = { opacity: isOn ? 1 : 0 };
  return (
    <View style={styles.bottom}>
      <AnimatedErrorText
        message={strings.common.change_in_settings_hint}
        isVisible={isOn}
        containerStyle={shownWhenOn}
        style={{ color: contentSubtle, fontSize: themeProvider.textSizes.medium }}
      />
      <TouchableOpacity
        accessibilityRole="switch"
        accessibilityLabel={strings.settings.ignore_shutter_closed_warnings}
        aria-checked={isOn}
        onPress={onPress}
        style={[styles.toggle, { borderColor: isOn ? content : border }]}
      >
        <Text primary medium style={shownWhenOn}>
          ✓
        </Text>
        <Text primary medium center style={styles.label}>
          {strings.settings.ignore_shutter_closed_warnings}
        </Text>
        {/* Keeps the label in the middle. */}
        <Text medium style={styles.hidden}>
          ✓
        </Text>
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingBottom: verticalScale(130) },
  text: { paddingHorizontal: scale(20), paddingTop: verticalScale(12) },
  bottom: {
    alignItems: 'center',
    gap: verticalScale(10),
    paddingTop: verticalScale(24),
    paddingHorizontal: scale(20),
  },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    minHeight: verticalScale(44),
    paddingHorizontal: scale(16),
    borderWidth: 1,
    borderRadius: 50,
  },
  label: { flexShrink: 1 },
  hidden: { opacity: 0 },
});
