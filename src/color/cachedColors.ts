/*
 * Computes Lab, OKLab and OKLCh values of a colour once and then returns the same object again.
 * Answers are found first by the colour object, then by its joined conditions. Each exported
 * function has a store of its own, so equal conditions cannot mix up the colour spaces.
 */
import type { Illuminant, Observer } from '@/color-science/conditions';
import type { BatchedSpectrum } from './BatchedSpectrum';
import type { ColorProvider } from './ColorProvider';

type Batch = string | null;

/**
 * Statistics, charts and reports ask the same colours again and again. An answer is kept as long as its colour lives,
 * even when the colour changes.
 */
function rememberPerColor<Conditions extends unknown[], Answer extends object | null>(
  compute: (color: ColorProvider, ...conditions: Conditions) => Answer,
) {
  // Weak keys let a colour be collected together with its answers.
  const answersOf = new WeakMap<ColorProvider, Map<string, Answer>>();
  return (color: ColorProvider, ...conditions: Conditions): Answer => {
    const answers = answersOf.get(color) ?? new Map<string, Answer>();
    answersOf.set(color, answers);
    // Gives for example 'D65|TEN_DEGREE|cz2-2'.
    const key = conditions.join('|');
    let answer = answers.get(key);
    // Only undefined means not asked yet; null is a kept answer.
    if (answer === undefined) {
      answer = compute(color, ...conditions);
      answers.set(key, answer);
    }
    return answer;
  };
}

/** Nothing for a colour without a curve. */
function rememberOfCurve<Value extends object>(
  compute: (curve: BatchedSpectrum, observer: Observer) => Value,
) {
  const remembered = rememberPerColor((color, observer: Observer, batch?: Batch) => {
    const curve = color.spectrum({ batch });
    return curve && compute(curve, observer);
  });
  // The default observer is filled in before the key is made, so leaving it out and passing
  // 'TEN_DEGREE' share one answer.
  return (color: ColorProvider, observer: Observer = 'TEN_DEGREE', batch?: Batch): Value | null =>
    remembered(color, observer, batch);
}

export const cachedLabColor = rememberPerColor(
  (color, illuminant?: Illuminant, observer?: Observer, batch?: Batch) =>
    color.labColor(illuminant, observer, { batch }),
);
export const cachedOKLabColor = rememberOfCurve((curve, observer) => curve.toOKLab(observer));
export const cachedOKLChColor = rememberOfCurve((curve, observer) => curve.toOKLch(observer));
