/*
 * Runs modelsToExplain on a table of a title, the last model, the target and the expected list.
 */
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { modelsToExplain } from './modelsToExplain';

/**
 * The last entry is in no expected list, so the rows for all models also check that it is left
 * out.
 */
const allowed: DeviceTypeId[] = ['color_zephor_2', 'color_zephor_3', 'color_zephor_pro'];

it.each<[string, string | undefined, DeviceTypeId | undefined, DeviceTypeId[]]>([
  ['the last instrument', 'color_zephor_3', undefined, ['color_zephor_3']],
  ['the one that the user has trouble with', 'color_zephor_3', 'brantix', ['brantix']],
  ['all when none is known', undefined, undefined, ['color_zephor_2', 'color_zephor_3']],
  ['all when the last is none of the edition', 'zephor', undefined, ['color_zephor_2', 'color_zephor_3']],
])('explains %s', (_, last, target, expected) =>
  expect(modelsToExplain(allowed, last, target)).toEqual(expected),
);
