import { type DeviceTypeId, deviceTypes } from '@/color-science/instrumentCatalog';

/** Instruments that libraries can't be measured with. */
export const incompatibleSensors: readonly DeviceTypeId[] = deviceTypes
  .filter(({ measuresLibraries }) => !measuresLibraries)
  .map(({ id }) => id);
