import {
  type DeviceTypeId,
  deviceTypes,
  type InstrumentFamily,
  type InstrumentModel,
  instrumentModels,
} from './instrumentCatalog';
import { MeasurementMode } from './MeasurementMode';

const modelsByNumber = new Map(instrumentModels.map((model) => [Number(model.id), model]));

/** "17", "17.0" and 17 are one model. */
const findModel = (model: unknown): InstrumentModel | undefined =>
  typeof model === 'string' || typeof model === 'number' ? modelsByNumber.get(Number(model)) : undefined;

const findDeviceType = (id: unknown) => deviceTypes.find((type) => type.id === id);

/** True for a listed model, and for a device type of which every model is listed. */
const isOneOf =
  (...ids: string[]) =>
  (modelOrDeviceType: unknown): boolean => {
    const model = findModel(modelOrDeviceType);
    if (model) return ids.includes(model.id);
    return findDeviceType(modelOrDeviceType)?.models.every((id) => ids.includes(id)) ?? false;
  };

/**
 * What the app needs to know about an instrument from its model id or device type. Where names overlap:
 * - `isColorZephor` leaves out the Pro and the second version of the Color Zephor 1.
 * - `isColorZephor1` holds for both versions of the first generation; ask `isColorZephor1v2` first to tell
 *   them apart.
 * - `hasShutterOrCap` adds the first generation to `hasShutter`: its loose calibration cap may still be on.
 */
export const ModelDetector = {
  isColorZephor: isOneOf('4.0', '16.0', '16.2', '16.3'),
  isColorZephor1: isOneOf('4.0', '4.1'),
  isColorZephor1v2: isOneOf('4.1'),
  isColorZephor2: isOneOf('16.0'),
  isColorZephor3: isOneOf('16.2', '16.3'),
  isColorZephorPro: isOneOf('12.0'),
  isBrantix: isOneOf('11.0', '11.1', '13.0', '17.0'),
  isBrantix1: isOneOf('11.0'),
  isBrantix1Pro: isOneOf('11.1'),
  isBrantix1Or1Pro: isOneOf('11.0', '11.1'),
  isBrantixSCE: isOneOf('11.0'),
  isBrantixSCI: isOneOf('11.1'),
  isBrantixPrint: isOneOf('13.0'),
  isBrantix3: isOneOf('17.0'),
  hasShutter: isOneOf('16.0', '16.2', '16.3', '17.0'),
  hasShutterOrCap: isOneOf('4.0', '4.1', '16.0', '16.2', '16.3', '17.0'),
  isCalibratedOnTiles: isOneOf('11.0', '11.1', '12.0', '13.0'),
  requiresCalibrationAtConnection: isOneOf('4.0', '4.1', '16.0', '16.2', '16.3', '17.0'),
  isSpectral: isOneOf('16.2', '16.3', '12.0', '11.0', '11.1', '13.0', '17.0'),

  /** The id as all records write it; that of an unknown model stays as it is. */
  modelId: (model: string): string => findModel(model)?.id ?? model,

  /** An unknown model goes by its id. */
  modelName: (model: string): string => findModel(model)?.name ?? model,

  /** Takes the id of a model, not of a device type. */
  modes: (model: unknown): readonly MeasurementMode[] => findModel(model)?.modes ?? [MeasurementMode.M2],
  /** Nothing for instruments that measure no quality-control jobs. */
  family: (model: unknown): InstrumentFamily | undefined => findModel(model)?.family,

  deviceType: (modelOrDeviceType: unknown): DeviceTypeId | undefined =>
    findModel(modelOrDeviceType)?.deviceType ?? findDeviceType(modelOrDeviceType)?.id,

  measurementDeviceClass: <Model, Batch>(model: Model, batch: Batch) => ({ model, batch }),
};
