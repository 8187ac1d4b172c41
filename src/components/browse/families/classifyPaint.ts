/*
 * Sorts a Lab colour into a paint family and then into one of its subfamilies, by distance to
 * their anchors. A subfamily is looked for only within the family that the colour falls into, so
 * the two answers can't contradict each other.
 */
import {
  type LabValues,
  PAINT_BROWSE_FAMILIES,
  PAINT_BROWSE_SUBFAMILIES,
  type PaintBrowseFamily,
  type PaintGroup,
} from './paintFamilies';

type GroupId = PaintGroup['id'];

const leastChroma = 7;
const whiteFrom = 88;

/**
 * Left squared, as only the order matters: Lab 60, 30, 40 is 25 + 1 + 9 = 35 from the anchor of
 * the oranges.
 */
const distance = (one: LabValues, other: LabValues) =>
  (one.L - other.L) ** 2 + (one.a - other.a) ** 2 + (one.b - other.b) ** 2;

/** The first of those that are equally near. */
function nearest<Group>(groups: readonly Group[], distanceTo: (group: Group) => number): Group | undefined {
  let found: { group: Group; distance: number } | undefined;
  for (const group of groups) {
    const current = distanceTo(group);
    if (!found || current < found.distance) found = { group, distance: current };
  }
  return found?.group;
}

const subfamiliesOf = (id: GroupId) => PAINT_BROWSE_SUBFAMILIES[id] ?? [];

/** The family of a paint; near-greys count by their lightness alone. */
export function paintFamilyForLab(lab?: LabValues | null): GroupId | undefined {
  if (!lab || ![lab.L, lab.a, lab.b].every(Number.isFinite)) return undefined;
  if (Math.hypot(lab.a, lab.b) < leastChroma) return lab.L >= whiteFrom ? 'whites' : 'grays';
  // A family is as near as the nearest among its own anchor and those of its subfamilies. Lab 20,
  // -3, 10 is 1709 from the anchor of the grays but 173 from charcoals, and 173 counts.
  const distanceTo = (family: PaintBrowseFamily) =>
    Math.min(...[family, ...subfamiliesOf(family.id)].map((anchor) => distance(lab, anchor.lab)));
  return nearest(PAINT_BROWSE_FAMILIES, distanceTo)?.id;
}

export function paintSubfamilyForLab(familyId: GroupId, lab?: LabValues | null): GroupId | undefined {
  if (!lab || paintFamilyForLab(lab) !== familyId) return undefined;
  return nearest(subfamiliesOf(familyId), (group) => distance(lab, group.lab))?.id;
}

export const isInGroup = (group: PaintGroup, lab?: LabValues | null): boolean =>
  'parentId' in group
    ? paintSubfamilyForLab(group.parentId, lab) === group.id
    : paintFamilyForLab(lab) === group.id;
