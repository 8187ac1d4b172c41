/*
 * Checks which illuminant and observer a Lab gets: its own if it names them, otherwise those of
 * the search.
 */
import { toSearchRequest } from './toSearchRequest';

it.each([
  ['its own conditions', { lab: { L: 50, illuminant: 'F2', observer: '10°' }, batch: 'cz2-2' }, 'F2'],
  ['those of the search', { L: 50, batch: 'cz2-2' }, 'D65'],
])('takes a Lab under %s', (_, entry, illuminant) => {
  const { colorTerm } = toSearchRequest({
    color_term: { batched_labs: [entry] },
    color_search_opts: { illuminant: 'D65', observer: 'TEN_DEGREE' },
  });
  // `10°` comes out as `TEN_DEGREE`, and a missing `a` or `b` as 0.
  expect(colorTerm?.batchedLabs).toEqual([
    { L: 50, a: 0, b: 0, batch: 'cz2-2', illuminant, observer: 'TEN_DEGREE' },
  ]);
});
