import type { MeasuredColor } from '@/color/MeasuredColor';
import { ColorDelta } from '@/color-science/ColorDelta';
import { toList, toNumber, toRecord, toText } from '@/lib/json';
import { isSameKind, laterTime, ProductCompositionDetail } from './ProductCompositionDetail';

/**
 * What the user has changed at once in the colours of a product. The phone remembers it until nobody's version of the
 * product can overtake it any more, and applies it to each that comes from the cloud. Where that has it already,
 * nothing changes.
 */
export interface ColorStep {
  /** The key of the colour. */
  color: string;
  /** Ids of measurements that were deleted, or replaced by one of the same kind. */
  removed: readonly string[];
  /** The colour with its new measurements alone. */
  added?: ProductCompositionDetail;
  /** Keys of all colours that the page showed by then, in their order, with the places for further ones. */
  known: readonly string[];
  /** Whether the colour is a new one. Only then may it be a standard that a colleague has entered too. */
  isNewPlace?: boolean;
  /** Whether an instrument has measured all that was removed, and no other colour has the same. */
  removesScans?: boolean;
  /**
   * The time of the first version from the cloud that had it. Until then it waits to go up, and again when a later one
   * lacks it.
   */
  seenAt?: string;
  /** How often a later version lacked it again. */
  losses?: number;
}

type Colors = readonly ProductCompositionDetail[];

/** CIEDE2000. Measurements that differ by more are hardly of the same standard. */
export const largestDifference = 12;

/**
 * Two phones that upload at the same time don't see each other's version. So long after a step has arrived in the cloud,
 * the uploads of all who had asked before it should have arrived too.
 */
const raceSeconds = 90;

/** What vanishes again and again was deleted by somebody, however soon. */
const mostLosses = 6;

/** So long a phone that lies in a drawer may bring back what others have deleted. */
const longestAbsenceSeconds = 30 * 24 * 60 * 60;

/** Nobody can want a deleted scan back: it has an id of its own, and there is no undo. */
const isFinal = ({ removesScans, added }: ColorStep): boolean => removesScans === true && !added;

/** Told apart by instrument and time; a single reading gives one for each model and batch. */
const idOf = (measured: MeasuredColor, { key }: ProductCompositionDetail): string =>
  [
    measured.measurement_device?.measurement_device_uuid,
    measured.created_at ?? key,
    measured.model,
    measured.batch,
  ].join(' ');

const idsOf = (color: ProductCompositionDetail): string[] =>
  color.measured_colors.map((measured) => idOf(measured, color));

/** Colours that came from a list may lack the instrument, or have the same measurements. */
const areScans = (ids: readonly string[], others: Colors): boolean =>
  ids.every((id) => !id.startsWith(' ') && !others.some((color) => idsOf(color).includes(id)));

/** The other colours that the user saw stay as they are: those from a list can have the same measurements. */
const concerns = ({ color, known }: ColorStep, key: string): boolean => key === color || !known.includes(key);

export const keysOf = (colors: Colors): string[] => colors.map(({ key }) => key);

/** What was done to one of a product's colours. */
export function stepBetween(
  colors: Colors,
  before: ProductCompositionDetail,
  after: ProductCompositionDetail,
): ColorStep {
  const [old, present] = [idsOf(before), idsOf(after)];
  const added = after.copy();
  added.measured_colors = after.measured_colors.filter((measured) => !old.includes(idOf(measured, after)));
  const removed = old.filter((id) => !present.includes(id));
  const others = colors.filter(({ key }) => key !== after.key);
  return {
    color: after.key,
    removed,
    added: added.measured_colors.length > 0 ? added : undefined,
    known: keysOf(colors),
    isNewPlace: before.isBlankDetail && !before.isCleared,
    removesScans: areScans(removed, others),
  };
}

/** For colours of which nobody knows how they came about: each measurement counts as taken. */
export const stepsFor = (colors: Colors): ColorStep[] =>
  colors
    .filter(({ measured_colors }) => measured_colors.length > 0)
    .map((color) => stepBetween(colors, new ProductCompositionDetail(), color));

const isOfInstrument = (one: MeasuredColor, other: MeasuredColor): boolean =>
  one.measurement_device?.measurement_device_uuid === other.measurement_device?.measurement_device_uuid;

/** Where new measurements go: to the colour itself, or to what a colleague has entered for the same standard. */
function placeOf(colors: Colors, step: ColorStep): ProductCompositionDetail | undefined {
  const { color, removed, added, isNewPlace } = step;
  if (!added) return undefined;
  const ids = [...idsOf(added), ...removed];
  const open = colors.filter(({ key }) => concerns(step, key));
  const own =
    open.find((other) => idsOf(other).some((id) => ids.includes(id))) ??
    open.find(({ key }) => key === color);
  if (own || !isNewPlace) return own;
  const distanceTo = (other: ProductCompositionDetail) =>
    ColorDelta.cie2000Lab(added.adjusted_lab, other.adjusted_lab);
  // The same instrument measures a standard once: what it has seen twice are two colours.
  const isOther = ({ measured_colors }: ProductCompositionDetail) =>
    measured_colors.some((measured) => added.measured_colors.some((mine) => isOfInstrument(measured, mine)));
  return open
    .filter((other) => other.measured_colors.length > 0 && !isOther(other))
    .filter((other) => distanceTo(other) <= largestDifference)
    .sort((one, other) => distanceTo(one) - distanceTo(other))[0];
}

const timeOf = ({ created_at }: MeasuredColor): number => Date.parse(created_at ?? '') || 0;

/** Of each kind of instrument the latest measurement stays. */
function withLatest(old: readonly MeasuredColor[], added: readonly MeasuredColor[]): MeasuredColor[] {
  const isOutdated = (measured: MeasuredColor) =>
    old.some((other) => isSameKind(other, measured) && timeOf(other) >= timeOf(measured));
  const latest = added.filter((measured) => !isOutdated(measured));
  return [...old.filter((other) => !latest.some((measured) => isSameKind(other, measured))), ...latest];
}

const isSameList = <Item>(one: readonly Item[], other: readonly Item[]): boolean =>
  one.length === other.length && one.every((item, index) => item === other[index]);

/** Puts a colour where it stood among others, given by their keys. */
export function withColor(
  colors: Colors,
  color: ProductCompositionDetail,
  order: readonly string[],
): ProductCompositionDetail[] {
  const before = order.slice(0, order.indexOf(color.key));
  const place = colors.findLastIndex(({ key }) => before.includes(key)) + 1;
  return [...colors.slice(0, place), color, ...colors.slice(place)];
}

/** Answers the same list when that has all of the step already. A colour goes with its last measurement. */
export function applyStep(colors: Colors, step: ColorStep): Colors {
  const { removed, added, known } = step;
  const target = placeOf(colors, step);
  const changed = colors.flatMap((color) => {
    if (!concerns(step, color.key)) return color;
    const kept = color.measured_colors.filter((measured) => !removed.includes(idOf(measured, color)));
    const measured_colors = added && color === target ? withLatest(kept, added.measured_colors) : kept;
    if (isSameList(measured_colors, color.measured_colors)) return color;
    if (measured_colors.length === 0) return [];
    // The first measurement also gives the colour that is shown.
    const edited = (added && color.measured_colors.length === 0 ? added : color).copy();
    const updated_at = added?.updated_at ?? color.updated_at;
    return Object.assign(edited, { updated_at, measured_colors });
  });
  if (added && !target) return withColor(changed, added, known);
  return isSameList(changed, colors) ? colors : changed;
}

/** Adds a step to the remembered ones. What it takes back of them needn't go up any more. */
export function addStep(steps: readonly ColorStep[], step: ColorStep): ColorStep[] {
  const left = steps.flatMap((earlier) => {
    const { added, removed } = earlier;
    if (!added) return earlier;
    const rest = added.copy();
    rest.measured_colors = added.measured_colors.filter(
      (measured) => !step.removed.includes(idOf(measured, added)),
    );
    if (rest.measured_colors.length > 0) return { ...earlier, added: rest };
    return removed.length > 0 ? { ...earlier, added: undefined } : [];
  });
  return [...left, step];
}

/** A scan may replace what the page didn't show yet. That mustn't return when the scan itself is deleted. */
export function withAllRemoved(step: ColorStep, before: Colors, after: Colors): ColorStep {
  const left = new Map(after.map((color) => [color.key, idsOf(color)]));
  const gone = before.flatMap((color) => idsOf(color).filter((id) => !left.get(color.key)?.includes(id)));
  const removed = [...new Set([...step.removed, ...gone])];
  return { ...step, removed, removesScans: step.removesScans && areScans(removed, after) };
}

/** Applies what this phone has changed to a version from the cloud, and answers which steps are to be remembered on. */
export function applySteps(
  version: Colors,
  updatedAt: string,
  steps: readonly ColorStep[],
): { colors: Colors; steps: ColorStep[] } {
  let colors = version;
  const left = steps.flatMap((step): ColorStep | [] => {
    const { seenAt, losses = 0 } = step;
    const applied = applyStep(colors, step);
    if (applied === colors) return { ...step, seenAt: seenAt ?? updatedAt };
    if (seenAt && losses === mostLosses && !isFinal(step)) return [];
    colors = applied;
    return { ...step, seenAt: undefined, losses: seenAt ? losses + 1 : losses };
  });
  return { colors, steps: left };
}

/**
 * For when the cloud was asked at `askedAt`, and its answer has been applied: leaves the steps that may still vanish. What
 * is missing of the others from now on was deleted by somebody who had seen it.
 */
export const withoutSettled = (steps: readonly ColorStep[], askedAt: number): ColorStep[] =>
  steps.filter((step) => {
    const seconds = isFinal(step) ? longestAbsenceSeconds : raceSeconds;
    return !step.seenAt || askedAt < Date.parse(step.seenAt) + seconds * 1000;
  });

/** Former versions of the app numbered colours that share a time. */
const readKey = (text: string): string =>
  text.replace(/(\S+) (\d{1,3})$/, (_, time, number) => laterTime(time, Number(number)));

function readStep(json: unknown): ColorStep {
  const { color, removed, added, known, isNewPlace, removesScans, seenAt, losses } = toRecord(json);
  const storedKey = String(color);
  const key = readKey(storedKey);
  const detail = added ? new ProductCompositionDetail(added) : undefined;
  if (detail && key !== storedKey) detail.created_at = key.split(' ').at(-1);
  return {
    color: key,
    removed: toList(removed).map((id) => String(id).replace(storedKey, () => key)),
    added: detail,
    known: toList(known).map((other) => readKey(String(other))),
    isNewPlace: isNewPlace === true,
    removesScans: removesScans === true,
    seenAt: toText(seenAt),
    losses: toNumber(losses),
  };
}

export const readSteps = (json: unknown): ColorStep[] => toList(json).map(readStep);
