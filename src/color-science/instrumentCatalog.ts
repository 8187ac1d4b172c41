import { MeasurementMode } from './MeasurementMode';

const { M0, M1, M2, M3, SCI, SCE } = MeasurementMode;

/** The instruments that can measure quality-control jobs, as their records name them. */
export type InstrumentFamily = 'brantix1' | 'brantix1Pro' | 'brantix3';

export interface InstrumentModel {
  id: string;
  deviceType: DeviceTypeId;
  name: string;
  /** The batch that its own readings stand in. */
  batch: string;
  /** The geometries that it can measure in. Jobs of quality control begin with the first. */
  modes: readonly MeasurementMode[];
  calibratesOn: 'cap' | 'shutter' | 'tiles';
  /** Measures curves. */
  isSpectral: boolean;
  family?: InstrumentFamily;
  hasGloss?: boolean;
}

export interface DeviceType<Id = string> {
  id: Id;
  name: string;
  models: readonly InstrumentModel[];
  /** Batches that its readings can answer for. */
  batches: readonly string[];
  /** What the app offers for it while no instrument is connected. */
  modes: readonly MeasurementMode[];
  /** Whether colours can be measured with it for a product library. */
  measuresLibraries: boolean;
}

const firstGeneration = { batch: '95', modes: [M2], calibratesOn: 'cap', isSpectral: false } as const;
const brantix = { deviceType: 'brantix', calibratesOn: 'tiles', isSpectral: true } as const;
const zephor3 = {
  deviceType: 'color_zephor_3',
  name: 'Color Zephor 3',
  batch: 'cz2-2',
  modes: [SCI, M2],
  calibratesOn: 'shutter',
  isSpectral: true,
  hasGloss: true,
} as const;

export const instrumentModels: readonly InstrumentModel[] = [
  { id: '4.0', deviceType: 'zephor', name: 'Color Zephor', ...firstGeneration },
  { id: '4.1', deviceType: 'cz1v2', name: 'Color Zephor 1', ...firstGeneration },
  {
    id: '16.0',
    deviceType: 'color_zephor_2',
    name: 'Color Zephor 2',
    batch: 'cz2-2',
    modes: [M2],
    calibratesOn: 'shutter',
    isSpectral: false,
    hasGloss: true,
  },
  { id: '16.2', ...zephor3 },
  { id: '16.3', ...zephor3 },
  {
    id: '12.0',
    deviceType: 'color_zephor_pro',
    name: 'Color Zephor Pro',
    batch: 'bx1-3',
    modes: [SCI],
    calibratesOn: 'tiles',
    isSpectral: true,
  },
  { id: '11.0', ...brantix, name: 'Brantix 1', batch: 'bx1-1', modes: [SCE], family: 'brantix1' },
  { id: '11.1', ...brantix, name: 'Brantix 1 Pro', batch: 'bx1-2', modes: [SCI], family: 'brantix1Pro' },
  { id: '13.0', ...brantix, name: 'Brantix 2', batch: 'cz2-2', modes: [M2] },
  {
    id: '17.0',
    deviceType: 'brantix_3',
    name: 'Brantix 3',
    batch: 'cz2-2',
    modes: [M0, M1, M2, M3, SCI, SCE],
    calibratesOn: 'shutter',
    isSpectral: true,
    family: 'brantix3',
    hasGloss: true,
  },
];

const deviceType = <Id extends string>(
  id: Id,
  name: string,
  batches: readonly string[],
  { modes = [M2], measuresLibraries = true }: Partial<Pick<DeviceType, 'modes' | 'measuresLibraries'>> = {},
): DeviceType<Id> => ({
  id,
  name,
  models: instrumentModels.filter((model) => model.deviceType === id),
  batches,
  modes,
  measuresLibraries,
});

const batchesOfBrantix3 = ['bx1-1', 'bx1-2', 'cz2-0', 'cz2-1', 'cz2-2', 'cz2-3', 'po-2'];

export const deviceTypes = [
  deviceType('zephor', 'Color Zephor', ['95', '99']),
  deviceType('cz1v2', 'Color Zephor 1', ['95', '99']),
  deviceType('color_zephor_2', 'Color Zephor 2', ['cz2-2', '95', '99']),
  deviceType('color_zephor_3', 'Color Zephor 3', ['bx1-2', 'cz2-2', 'po-2', '95', '99'], {
    modes: [SCI, M2],
    measuresLibraries: false,
  }),
  deviceType('color_zephor_pro', 'Color Zephor Pro', ['bx1-3', '95', '99'], { modes: [SCI] }),
  deviceType('brantix', 'Brantix 1', ['bx1-1', 'bx1-2', 'cz2-1', 'cz2-2'], { modes: [SCI, SCE] }),
  // SCE only once the instrument has shown that it measures it.
  deviceType('brantix_3', 'Brantix 3', batchesOfBrantix3, {
    modes: [SCI, M2, M0, M1, M3],
    measuresLibraries: false,
  }),
] as const;

export type DeviceTypeId = (typeof deviceTypes)[number]['id'];

export const batchesOfType = (wanted: DeviceTypeId): string[] =>
  deviceTypes.filter(({ id }) => id === wanted).flatMap(({ batches }) => batches);
