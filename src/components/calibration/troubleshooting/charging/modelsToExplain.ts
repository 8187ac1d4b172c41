import type { DeviceTypeId } from '@/color-science/instrumentCatalog';

/** The instrument in question, if it is known, else all that the edition allows. */
export function modelsToExplain(
  allowed: readonly DeviceTypeId[],
  lastModel?: string,
  targetDevice?: DeviceTypeId,
): DeviceTypeId[] {
  if (targetDevice) return [targetDevice];
  const models = allowed.filter((model) => model !== 'color_zephor_pro');
  const last = models.filter((model) => model === lastModel);
  return last.length > 0 ? last : models;
}
