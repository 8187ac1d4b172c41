import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { CustomTabView } from '@/ui/tabs/CustomTabView';
import { AnalysisTabBar } from './AnalysisTabBar';
import { useLazyUnmountDiscipline } from './useLazyUnmountDiscipline';

function Content({ name }: { name: string }) {
  return useLazyUnmountDiscipline() && <Text>{`content of ${name}`}</Text>;
}

const View = ({ keys }: { keys: string[] }) => (
  <CustomTabView
    Bar={AnalysisTabBar}
    routes={keys.map((key) => ({ key, title: key, screen: () => <Content name={key} /> }))}
  />
);
const isBuilt = (name: string) =>
  screen.queryByText(`content of ${name}`, { includeHiddenElements: true }) !== null;
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => jest.useFakeTimers());

it('builds a tab on its first visit, and drops what it shows half a second after it was left', () => {
  render(<View keys={['Summary', 'History']} />);
  expect([isBuilt('Summary'), isBuilt('History')]).toEqual([true, false]);

  fireEvent.press(screen.getByText('History'));
  wait(400);
  fireEvent.press(screen.getByText('Summary'));
  wait(400);
  expect([isBuilt('Summary'), isBuilt('History')]).toEqual([true, true]);
  wait(200);
  expect([isBuilt('Summary'), isBuilt('History')]).toEqual([true, false]);
});

it('stays on its tab when others come and go in front of it', () => {
  render(<View keys={['Summary', 'History']} />);
  fireEvent.press(screen.getByText('History'));
  screen.rerender(<View keys={['Summary', 'Trends', 'History']} />);
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('History');
  expect(isBuilt('Trends')).toBe(false);
  screen.rerender(<View keys={['Summary']} />);
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Summary');
});
