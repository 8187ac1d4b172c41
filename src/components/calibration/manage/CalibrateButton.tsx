/*
 * Starts a calibration of the connected instrument and picks the instructions to show for it.
 */
import { Alerts } from '@/app/alerts/Alerts';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { strings } from '@/i18n/strings';
import { useCalibrateAction } from '../useCalibrateAction';
import { Button } from './Button';

export function CalibrateButton() {
  const onSuccess = () => Alerts.BX3CalSuccessAlert.show(() => {});
  const { handleCalibrate, isCalibrating } = useCalibrateAction({ onSuccess });
  const device = useConnectedDeviceInfo();
  const { color_sensor } = strings;
  // Either flag picks the same text; with no device both are undefined and the general text is
  // used.
  const hasCap = device?.isColorZephor1 || device?.isColorZephor1v2;
  // Shown only if the instrument isn't calibrated on tiles; one that is gets its own line and no
  // second one.
  const whitePoint = hasCap ? color_sensor.calibrate_cz1_device_desc : color_sensor.calibrate_device_desc;
  return (
    <Button
      title={color_sensor.calibrate_device}
      subTitle={device?.isCalibratedOnTiles ? color_sensor.calibrate_using_white_tile_desc : whitePoint}
      subTitle2={device?.isCalibratedOnTiles ? undefined : color_sensor.calibrate_device_desc_2}
      loading={isCalibrating}
      onPress={() => void handleCalibrate()}
    />
  );
}
