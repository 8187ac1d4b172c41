/*
 * Shows two large buttons side by side, each of which leads a tester to another route: the spot
 * check of tiles or a new verification session.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { useIgnoredDeviceButton } from '@/instrument/scanning/useIgnoredDeviceButton';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { OuterWrapper } from '@/ui/pagePrimitives';

/** What testers do with the calibration tiles of an instrument. */
export function ActivityChooserView() {
  const navigation = useNavigation();
  useIgnoredDeviceButton();
  return (
    <OuterWrapper style={styles.page}>
      <Activity
        title="Spot Check Calibration Tiles"
        onPress={() => navigation.navigate('CalibrationTileMatcher')}
      />
      <Activity
        title="Start Tile Verification"
        onPress={() => navigation.navigate('Create-Calibration-Session')}
      />
    </OuterWrapper>
  );
}

/**
 * The text size is read at each render, unlike the styles below, which are made once when the
 * module loads.
 */
const Activity = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <SolidButton
    square
    onPress={onPress}
    style={styles.button}
    textStyle={{ fontSize: themeProvider.textSizes.large }}
  >
    {title}
  </SolidButton>
);

/**
 * Two buttons take 66.6% of the row and are centred with a gap; a third would bring them to 99.9%
 * and leave the gaps no room.
 */
const styles = StyleSheet.create({
  page: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: scale(16) },
  button: { width: '33.3%', height: verticalScale(96), paddingHorizontal: scale(2) },
});
