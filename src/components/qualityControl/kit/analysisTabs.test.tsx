import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { type LayoutChangeEvent, Text } from 'react-native';
import { CustomTabView } from '@/ui/tabs/CustomTabView';
import { AnalysisTabBar } from './AnalysisTabBar';
import { useLazyUnmountDiscipline } from './useLazyUnmountDiscipline';
import { useRowFollowing } from './useRowFollowing';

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

it('finds the chosen tab behind a new one, of which alone a browser tells', () => {
  const row = { keys: ['Summary', 'History'], activeKey: 'History', start: 18, gap: 8 };
  const { result, rerender } = renderHook(useRowFollowing, { initialProps: row });
  const layOut = (key: string, width: number) =>
    act(() => result.current.onItemLayout(key)({ nativeEvent: { layout: { width } } } as LayoutChangeEvent));
  layOut('Summary', 100);
  layOut('History', 80);
  expect(result.current.place).toEqual({ x: 126, width: 80 });
  rerender({ ...row, keys: ['Summary', 'Trends', 'History'] });
  layOut('Trends', 60);
  expect(result.current.place).toEqual({ x: 194, width: 80 });
});
