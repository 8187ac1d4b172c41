/*
 * Checks which name and notes a part ends up with when its standard is changed or taken away,
 * depending on whether its texts were typed, came with the former colour or are a numbered name.
 */
import { textsWithStandard } from './textsWithStandard';

const red = { name: 'Red', notes: 'RAL 3000' };
const blue = { name: 'Blue', notes: '' };
/**
 * Red is the former colour, so a part still called Red with the notes RAL 3000 counts as
 * untouched.
 */
const extraData = { textsOfStandard: red };

it.each([
  [
    'a new part is called like its colour',
    { name: 'Part 2', notes: '', extraData: {} },
    red,
    ['Red', 'RAL 3000'],
  ],
  ['typed texts outlast another colour', { name: 'Door', notes: 'left', extraData }, blue, ['Door', 'left']],
  [
    'typed texts outlast the standard',
    { name: 'Door', notes: 'left', extraData },
    undefined,
    ['Door', 'left'],
  ],
  ['the next colour brings its own name', { ...red, extraData }, blue, ['Blue', '']],
  ['the texts of a colour go with it', { ...red, extraData }, undefined, ['', '']],
  ['a given number stays', { name: 'Part 2', notes: '', extraData: {} }, undefined, ['Part 2', '']],
])('%s', (_, part, brought, expected) => {
  const { name, notes } = textsWithStandard(part, brought);
  expect([name, notes]).toEqual(expected);
});
