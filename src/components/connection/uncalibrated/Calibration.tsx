/*
 * Lays out the page from top to bottom: an instruction, the picture of the device, then its
 * details or a status, and last the buttons. The children read the connection state through hooks
 * of their own, so nothing but handleUnpair is passed down, and it ends up in DeviceButtons.
 */
import { StyleSheet, View } from 'react-native';
import { useHardwareMode } from '@/app/hooks/storeHooks';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { DeviceGraphic } from '../../scanning/DeviceGraphic';
import { Container } from '../connectionLayoutKit';
import { ConnectionInstructionText } from './ConnectionInstructionText';
import { ConnectionStatusText } from './ConnectionStatusText';
import { DeviceButtons } from './DeviceButtons';
import { DeviceInfo } from './DeviceInfo';

interface CalibrationProps {
  handleUnpair(): Promise<void>;
}

/** For an instrument that is connected, but can't be used before it is calibrated. */
export function Calibration({ handleUnpair }: CalibrationProps) {
  // In this mode the picture keeps to a quarter of the height, which leaves room for the rows of
  // DeviceInfo. Otherwise it takes whatever height the texts and buttons leave.
  const isBrantix = useHardwareMode() === 'brantix';
  return (
    <OuterWrapper withHeaderInset>
      <Container>
        <ConnectionInstructionText />
        <View style={isBrantix ? styles.quarter : styles.rest}>
          <DeviceGraphic />
        </View>
        {isBrantix ? <DeviceInfo /> : <ConnectionStatusText />}
        <DeviceButtons handleUnpair={handleUnpair} />
      </Container>
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  quarter: { width: '100%', height: '25%' },
  rest: { width: '100%', flex: 1 },
});
