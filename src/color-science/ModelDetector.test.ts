/*
 * Checks for each model id or device type which yes-or-no tests of ModelDetector hold, and how
 * models are named. Each row lists all tests that are true, so one that holds by mistake fails as
 * well as one that is missing.
 */
import { ModelDetector } from './ModelDetector';

/**
 * Takes out the members that give no boolean; the rest are run as tests. A new member that returns
 * something else has to be named here too.
 */
const { modelId, modelName, deviceType, measurementDeviceClass, modes, family, ...tests } = ModelDetector;

/**
 * Sorted, so the expected names must stand in alphabetical order.
 */
const trueTests = (model: unknown) =>
  Object.entries(tests)
    .filter(([, test]) => test(model))
    .map(([name]) => name)
    .sort()
    .join(' ');

const shutter = 'hasShutter hasShutterOrCap';
const calibrates = 'requiresCalibrationAtConnection';

// The device type "brantix" keeps only what its models share, so no family test holds. The number
// 17 and "17.0" find the same model.
it.each([
  ['4.0', `hasShutterOrCap isColorZephor isColorZephor1 ${calibrates}`],
  ['4.1', `hasShutterOrCap isColorZephor1 isColorZephor1v2 ${calibrates}`],
  ['16.0', `${shutter} isColorZephor isColorZephor2 ${calibrates}`],
  ['16.2', `${shutter} isColorZephor isColorZephor3 isSpectral ${calibrates}`],
  ['16.3', `${shutter} isColorZephor isColorZephor3 isSpectral ${calibrates}`],
  ['12.0', 'isCalibratedOnTiles isColorZephorPro isSpectral'],
  ['11.0', 'isBrantix isBrantix1 isBrantix1Or1Pro isBrantixSCE isCalibratedOnTiles isSpectral'],
  ['11.1', 'isBrantix isBrantix1Or1Pro isBrantix1Pro isBrantixSCI isCalibratedOnTiles isSpectral'],
  ['13.0', 'isBrantix isBrantixPrint isCalibratedOnTiles isSpectral'],
  ['17.0', `${shutter} isBrantix isBrantix3 isSpectral ${calibrates}`],
  [17, `${shutter} isBrantix isBrantix3 isSpectral ${calibrates}`],
  ['brantix', 'isBrantix isCalibratedOnTiles isSpectral'],
  ['color_zephor_3', `${shutter} isColorZephor isColorZephor3 isSpectral ${calibrates}`],
  ['', ''],
  [null, ''],
  ['99.0', ''],
])('knows what %p is', (model, expected) => {
  expect(trueTests(model)).toBe(expected);
});

// A device type is no model, so its name is the id itself.
it.each([
  ['11.1', 'Brantix 1 Pro', 'brantix'],
  ['brantix_3', 'brantix_3', 'brantix_3'],
  ['99.0', '99.0', undefined],
  ['', '', undefined],
])('names %p', (model, name, type) => {
  expect([modelName(model), deviceType(model)]).toEqual([name, type]);
  expect(modelId(model)).toBe(model);
});
