import { ModelDetector } from '@/color-science/ModelDetector';
import type { ConnectedDeviceInfo, LastDeviceInfo } from './slices/device';

/** What is known of the connected instrument, else of the last one, with the answers to "which model is it?". */
export function instrumentInfo(connected: ConnectedDeviceInfo | null, last: LastDeviceInfo | null) {
  if (!connected && !last) return null;
  const known = { ...last, ...connected };
  const modelCode = typeof known.model === 'object' ? known.model.version : known.model;
  return {
    ...known,
    deviceModel: modelCode,
    deviceType: ModelDetector.deviceType(modelCode),
    isColorZephor1: ModelDetector.isColorZephor1(modelCode),
    isColorZephor1v2: ModelDetector.isColorZephor1v2(modelCode),
    isColorZephor2: ModelDetector.isColorZephor2(modelCode),
    isColorZephor3: ModelDetector.isColorZephor3(modelCode),
    isColorZephorPro: ModelDetector.isColorZephorPro(modelCode),
    isBrantix1Or1Pro: ModelDetector.isBrantix1Or1Pro(modelCode),
    isBrantix3: ModelDetector.isBrantix3(modelCode),
    isCalibratedOnTiles: ModelDetector.isCalibratedOnTiles(modelCode),
    hasShutter: ModelDetector.hasShutter(modelCode),
  };
}
