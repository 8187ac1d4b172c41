import { strings } from '@/i18n/strings';

type SheenName =
  'sheen_Flat_Matte' | 'sheen_Eggshell' | 'sheen_Satin' | 'sheen_Semi_Gloss' | 'sheen_High_Gloss';

const band = (name: SheenName, start: number, end: number) => ({
  get name() {
    return strings.pelmont[name];
  },
  start,
  end,
});

/** The finishes of paint by their gloss, where 1 stands for 100 gloss units. An end belongs to the next band. */
export const sheenMappings = [
  band('sheen_Flat_Matte', 0, 0.08),
  band('sheen_Eggshell', 0.08, 0.2),
  band('sheen_Satin', 0.2, 0.35),
  band('sheen_Semi_Gloss', 0.35, 0.6),
  band('sheen_High_Gloss', 0.6, 1.01),
];

/** What gauges can show. */
export const limitGloss = (gloss: number): number => Math.min(1, Math.max(0.01, gloss));

/** The band of a gloss, and how far through it the gloss lies, from 0 to 1. */
export function sheenBandOf(gloss: number) {
  const limited = limitGloss(gloss);
  const index = sheenMappings.findIndex(({ end }) => limited < end);
  const { name, start, end } = sheenMappings[index];
  return { index, name, share: (limited - start) / (end - start) };
}
