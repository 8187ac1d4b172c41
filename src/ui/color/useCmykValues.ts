import { useEffect, useState } from 'react';
import { profileRegistry } from '@/color/cmyk/ProfileRegistry';
import type { LabCoordinates } from '@/color-science/cieLab';

async function convert(request: string): Promise<number[]> {
  const { profile, intent, ...lab } = JSON.parse(request);
  const { c, m, y, k } = await profileRegistry.labToCmyk(profile, intent, lab);
  return [c, m, y, k];
}

/**
 * A Lab under D50 and 2° in fractions of full ink. Nothing while they are being worked out, when that fails, and
 * without a Lab.
 */
export function useCmykValues(
  lab: LabCoordinates | undefined,
  profile: string | undefined,
  intent: string | undefined,
): number[] | undefined {
  const [answer, setAnswer] = useState<{ request: string; values: number[] }>();
  // A text, since views make their Lab anew each time they draw.
  const request =
    lab && profile && intent ? JSON.stringify({ profile, intent, L: lab.L, a: lab.a, b: lab.b }) : undefined;
  useEffect(() => {
    if (!request) return;
    let isCurrent = true;
    convert(request).then(
      (values) => isCurrent && setAnswer({ request, values }),
      () => {},
    );
    return () => {
      isCurrent = false;
    };
  }, [request]);
  return answer?.request === request ? answer?.values : undefined;
}
