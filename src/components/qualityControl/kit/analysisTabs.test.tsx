/*
 * Checks when the tabs of an analysis build and drop their content, and which tab stays selected
 * when the routes change. The tab view, the bar and the hook are the real ones; the timers are
 * faked, so the tests set the pace.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { CustomTabView } from '@/ui/tabs/CustomTabView';
import { AnalysisTabBar } from './AnalysisTabBar';
import { useLazyUnmountDiscipline } from './useLazyUnmountDiscipline';

/**
 * While the hook answers false this renders nothing, so the text shows whether the content is
 * built.
 */
function Content({ name }: { name: string }) {
  return useLazyUnmountDiscipline() && <Text>{`content of ${name}`}</Text>;
}

const View = ({ keys }: { keys: string[] }) => (
  <CustomTabView
    Bar={AnalysisTabBar}
    routes={keys.map((key) => ({ key, title: key, screen: () => <Content name={key} /> }))}
  />
);
/**
 * Counts hidden elements too, as a tab may be built without being in front.
 */
const isBuilt = (name: string) =>
  screen.queryByText(`content of ${name}`, { includeHiddenElements: true }) !== null;
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => jest.useFakeTimers());

it('builds a tab on its first visit, and drops what it shows half a second after it was left', async () => {
  await render(<View keys={['Summary', 'History']} />);
  expect([isBuilt('Summary'), isBuilt('History')]).toEqual([true, false]);

  await fireEvent.press(screen.getByText('History'));
  await wait(400);
  await fireEvent.press(screen.getByText('Summary'));
  // Summary was away for 400 ms, less than the 500 ms the hook waits, so it was never dropped.
  await wait(400);
  expect([isBuilt('Summary'), isBuilt('History')]).toEqual([true, true]);
  // Makes 600 ms since History was left, which is past the limit.
  await wait(200);
  expect([isBuilt('Summary'), isBuilt('History')]).toEqual([true, false]);
});

it('stays on its tab when others come and go in front of it', async () => {
  await render(<View keys={['Summary', 'History']} />);
  await fireEvent.press(screen.getByText('History'));
  await screen.rerender(<View keys={['Summary', 'Trends', 'History']} />);
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('History');
  expect(isBuilt('Trends')).toBe(false);
  await screen.rerender(<View keys={['Summary']} />);
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Summary');
});
