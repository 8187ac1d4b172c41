export type DeviceTypeId =
  'zephor' | 'cz1v2' | 'color_zephor_2' | 'color_zephor_3' | 'color_zephor_pro' | 'brantix' | 'brantix_3';

export interface InstrumentModel {
  id: string;
  deviceType: DeviceTypeId;
  name: string;
  /** The batch that its own readings stand in. */
  batch: string;
}

export interface DeviceType {
  id: DeviceTypeId;
  name: string;
  models: readonly string[];
  /** Batches that its readings can answer for. */
  batches: readonly string[];
}

export const instrumentModels: readonly InstrumentModel[] = [
  { id: '4.0', deviceType: 'zephor', name: 'Color Zephor', batch: '95' },
  { id: '4.1', deviceType: 'cz1v2', name: 'Color Zephor 1', batch: '95' },
  { id: '16.0', deviceType: 'color_zephor_2', name: 'Color Zephor 2', batch: 'cz2-2' },
  { id: '16.2', deviceType: 'color_zephor_3', name: 'Color Zephor 3', batch: 'cz2-2' },
  { id: '16.3', deviceType: 'color_zephor_3', name: 'Color Zephor 3', batch: 'cz2-2' },
  { id: '12.0', deviceType: 'color_zephor_pro', name: 'Color Zephor Pro', batch: 'bx1-3' },
  { id: '11.0', deviceType: 'brantix', name: 'Brantix 1', batch: 'bx1-1' },
  { id: '11.1', deviceType: 'brantix', name: 'Brantix 1 Pro', batch: 'bx1-2' },
  { id: '13.0', deviceType: 'brantix', name: 'Brantix 2', batch: 'cz2-2' },
  { id: '17.0', deviceType: 'brantix_3', name: 'Brantix 3', batch: 'cz2-2' },
];

const deviceType = (id: DeviceTypeId, name: string, batches: readonly string[]): DeviceType => ({
  id,
  name,
  models: instrumentModels.filter((model) => model.deviceType === id).map((model) => model.id),
  batches,
});

export const deviceTypes: readonly DeviceType[] = [
  deviceType('zephor', 'Color Zephor', ['95', '99']),
  deviceType('cz1v2', 'Color Zephor 1', ['95', '99']),
  deviceType('color_zephor_2', 'Color Zephor 2', ['cz2-2', '95', '99']),
  deviceType('color_zephor_3', 'Color Zephor 3', ['cz2-2', 'bx1-2', 'po-2', '95', '99']),
  deviceType('color_zephor_pro', 'Color Zephor Pro', ['bx1-3', '95', '99']),
  deviceType('brantix', 'Brantix 1', ['bx1-1', 'bx1-2', 'cz2-1', 'cz2-2']),
  deviceType('brantix_3', 'Brantix 3', ['cz2-0', 'cz2-1', 'cz2-2', 'cz2-3', 'bx1-1', 'bx1-2', 'po-2']),
];
