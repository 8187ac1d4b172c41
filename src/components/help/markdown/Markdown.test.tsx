/*
 * Renders whole Markdown pages and checks what a reader can press and see. What a press opens is
 * read from the call log, whose last entry must be the expected address.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { callLog } from '@/platform/bench/callLog';
import { settings } from '@/platform/settings';
import { Markdown } from './Markdown';

const video = `${settings.helpVideos.pagesUrl}/watch?v=v1`;

it.each([
  ['a heading', '## Read [this](https://a.example/?b=1&amp;c=2)'],
  ['bold text', '**Read [this](https://a.example/?b=1&amp;c=2)**'],
  ['a table', '| Read |\n|---|\n| [this](https://a.example/?b=1&amp;c=2) |'],
  ['a picture', '[![this](https://a.example/p.png)](https://a.example/?b=1&amp;c=2)'],
])('opens a link in %s', async (_, markdown) => {
  // Emptied first, so that the last entry can't come from an earlier case.
  callLog.clear();
  await render(<Markdown>{markdown}</Markdown>);
  await fireEvent.press(screen.getByRole('link', { name: 'this' }));
  // The page writes &amp;amp; in the address, but a plain & must be opened.
  expect(callLog.entries().at(-1)?.data).toBe('https://a.example/?b=1&c=2');
});

// The video stands in a heading, inside bold text and in a list item; each time it must become a
// button of its own.
it.each(['# [Pair](youtube:v1)', 'First **see [Pair](youtube:v1)**', '- a\n- [Pair](youtube:v1)'])(
  'makes a card of the video in "%s"',
  async (markdown) => {
    callLog.clear();
    await render(<Markdown>{markdown}</Markdown>);
    await fireEvent.press(screen.getByRole('button', { name: 'Pair' }));
    expect(callLog.entries().at(-1)?.data).toBe(video);
  },
);

it('shows signs, marks and HTML as a reader expects them', async () => {
  // Covers entities in text, one in code that must stay as it is, a ticked task, and HTML whose
  // <br> becomes a line break.
  const page = 'Black &amp; white&nbsp;&hellip; `&lt;`\n\n- [x] Done\n\n<p>A<br>B &copy;</p>';
  await render(<Markdown>{page}</Markdown>);
  for (const text of ['Black & white\u00a0… &lt;', '☑', 'Done', 'A\nB ©']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
});
