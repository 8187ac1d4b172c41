import type { DeviceTypeId } from '@/color-science/instrumentCatalog';

/** Instruments that libraries can't be measured with. */
export const incompatibleSensors: readonly DeviceTypeId[] = ['color_zephor_3', 'brantix_3'];
