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

/** Holds for a device type when it does for each of its models. */
const holdsFor =
  (test: (model: InstrumentModel) => boolean) =>
  (modelOrDeviceType: unknown): boolean => {
    const model = findModel(modelOrDeviceType);
    return model ? test(model) : (findDeviceType(modelOrDeviceType)?.models.every(test) ?? false);
  };

const has = <Fact extends keyof InstrumentModel>(fact: Fact, ...values: InstrumentModel[Fact][]) =>
  holdsFor((model) => values.includes(model[fact]));

/**
 * What the app needs to know about an instrument from its model id or device type. Where names overlap:
 * - `isColorZephor` leaves out the Pro and the second version of the Color Zephor 1.
 * - `isColorZephor1` holds for both versions of the first generation; ask `isColorZephor1v2` first to tell
 *   them apart.
 * - `hasShutterOrCap` adds the first generation to `hasShutter`: its loose calibration cap may still be on.
 */
export const ModelDetector = {
  isColorZephor: has('deviceType', 'zephor', 'color_zephor_2', 'color_zephor_3'),
  isColorZephor1: has('deviceType', 'zephor', 'cz1v2'),
  isColorZephor1v2: has('deviceType', 'cz1v2'),
  isColorZephor2: has('deviceType', 'color_zephor_2'),
  isColorZephor3: has('deviceType', 'color_zephor_3'),
  isColorZephorPro: has('deviceType', 'color_zephor_pro'),
  isBrantix: has('deviceType', 'brantix', 'brantix_3'),
  isBrantix1: has('family', 'brantix1'),
  isBrantix1Pro: has('family', 'brantix1Pro'),
  isBrantix1Or1Pro: has('family', 'brantix1', 'brantix1Pro'),
  isBrantixSCE: has('family', 'brantix1'),
  isBrantixSCI: has('family', 'brantix1Pro'),
  isBrantixPrint: holdsFor(
    ({ deviceType, modes }) => deviceType === 'brantix' && modes.includes(MeasurementMode.M2),
  ),
  isBrantix3: has('deviceType', 'brantix_3'),
  hasShutter: has('calibratesOn', 'shutter'),
  hasShutterOrCap: has('calibratesOn', 'shutter', 'cap'),
  isCalibratedOnTiles: has('calibratesOn', 'tiles'),
  requiresCalibrationAtConnection: has('calibratesOn', 'shutter', 'cap'),
  isSpectral: has('isSpectral', true),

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
