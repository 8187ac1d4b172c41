/*
 * Follows three runs of one part from their stored results to the summary section, and from its
 * first figure to the page that explains it. The section is built once, outside the tests, and
 * both read it.
 */
import { initTranslations } from '@/i18n/translate';
import type { RunStepOutline } from '../records/outlines';
import { QCJobRun } from '../records/QCJobRun';
import { QCResultType } from '../records/QCResultType';
import type { ToleranceEntry } from '../settings/QCJobStepSettings';
import { buildSummaryMetric } from './buildSummaryMetric';
import { DataRanges } from './DataRange';
import type { AnalysedPart } from './JobAnalysis';
import { buildSummaryPartSections } from './summarySections';

beforeAll(initTranslations);

/**
 * The id repeats the statistic, because results are matched to their limits by id.
 */
const limit = (stat: ToleranceEntry['stat']): ToleranceEntry => ({
  id: stat,
  stat,
  kind: 'deltaE',
  metric: 'de_2000',
  warn: 1.5,
  fail: 2.25,
  illuminant: 'D65',
  observer: 'TEN_DEGREE',
});
/**
 * The third owner differs in capitals alone, and the page is expected to name that address instead
 * of saying "you".
 */
const runs = [1, 2, 3].map((runNumber) =>
  new QCJobRun().with({
    uuid: `run ${runNumber}`,
    runNumber,
    owner: runNumber === 3 ? 'Me@b.de' : 'me@b.de',
  }),
);
/**
 * The blank name makes the section fall back to "Part 1". The limits are listed with the maximum
 * first, yet the figures come out with the centroid first.
 */
const part = { uuid: 'part', name: ' ', settings: { tolerances: [limit('max'), limit('centroid')] } };
const runSteps = [1.09, 1.8, 3.14].map((value, index) => {
  const result = [QCResultType.Pass, QCResultType.Warn, QCResultType.Fail][index];
  const entries = ['centroid', 'max'].map((id) => ({ id, value, result }));
  return { jobRunUUID: `run ${index + 1}`, jobStepUUID: 'part', stats: { entries } };
});
const [section] = buildSummaryPartSections(runs, runSteps as RunStepOutline[], [part as AnalysedPart]);

// Both limits get the same values, so just the statistic sets them apart: (1.09 + 1.8 + 3.14) / 3
// = 2.01 for the centroid, 3.14 for the maximum.
it('gives the average of centroids and the worst of single scans', () => {
  expect(section.partName).toBe('Part 1');
  expect(section.figures.map(({ entry, value }) => [entry.id, value])).toEqual([
    ['centroid', expect.closeTo(2.01, 5)],
    ['max', 3.14],
  ]);
});

it('explains a key figure and leads to its runs', () => {
  const onPressRun = jest.fn();
  const page = buildSummaryMetric({
    figure: section.figures[0],
    partName: 'Door',
    range: DataRanges.byNumber[0],
    runCount: 3,
    email: 'me@b.de',
    onPressRun,
  });
  expect(page.title).toBe('Door · CIE Lab ΔE 2000 · Centroid · D65/10°');
  expect(page.explanation[1]).toMatch(/The headline value is the mean across the last 3 runs\.$/);
  expect(page.rows.map(({ sublabels }) => sublabels[1])).toEqual([
    'Performed by you',
    'Performed by you',
    'Performed by Me@b.de',
  ]);
  page.rows[1].onPress();
  expect(onPressRun).toHaveBeenCalledWith(runs[1]);
});
