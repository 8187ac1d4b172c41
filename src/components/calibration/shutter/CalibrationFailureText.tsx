/*
 * Explains a failed calibration in words, with one of two texts picked by the error type. A
 * shutter failure gets fixed lines; a hardware failure also looks at the battery of the connected
 * instrument, because a low charge adds up to two more lines. The two battery limits nest: a level
 * that passes the lower one also passes the higher.
 */
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { strings } from '@/i18n/strings';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import type { CalibrationFailure } from './CalibrationFailure';

/** A battery this low may be the reason. */
const lowPercent = 75;
const chargePercent = 50;

export const CalibrationFailureText = ({ failure }: { failure: CalibrationFailure }) =>
  failure.errorType === 'shutter' ? <ShutterFailure /> : <HardwareFailure />;

const Title = ({ children }: { children: string }) => (
  <Text huge bold color={brantixColorDefs.red}>
    {children}
  </Text>
);

const Line = ({ children }: { children: string }) => (
  <Text primary large>
    {children}
  </Text>
);

function ShutterFailure() {
  const { color_sensor } = strings;
  return (
    <>
      <Title>{color_sensor.calibration_shutter_error_title}</Title>
      <Line>{color_sensor.calibration_shutter_error_message}</Line>
      <Line>{color_sensor.calibration_shutter_error_support_hint}</Line>
    </>
  );
}

function HardwareFailure() {
  // Without an instrument or a known level the charge counts as 100, so neither battery line
  // shows. At 60 the level appears alone; at 50 the advice to charge comes with it.
  const percent = useConnectedDeviceInfo()?.battery_percent ?? 100;
  const { color_sensor } = strings;
  return (
    <>
      <Title>{color_sensor.calibration_hardware_error_title}</Title>
      {percent <= lowPercent && (
        <Text medium color={themeProvider.colors.primary.contentSubtle}>
          {`Current Battery Level: ${percent}%`}
        </Text>
      )}
      <Line>{color_sensor.calibration_hardware_error_message}</Line>
      {percent <= chargePercent && <Line>{color_sensor.calibration_hardware_error_charge_hint}</Line>}
      <Line>{color_sensor.calibration_hardware_error_support_hint}</Line>
    </>
  );
}
