/*
 * Takes `PageBoundary` through one failure and the recovery from it, with a page that fails for as
 * long as a variable of this module says so.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { appTracker } from '@/app/tracking/appTracker';
import { initTranslations } from '@/i18n/translate';
import { PageBoundary } from './PageBoundary';

beforeAll(initTranslations);

const failure = new Error('damaged');
/**
 * `Page` reads it at each drawing, so the test can mend the page without rendering a new tree.
 */
let isDamaged = true;

function Page() {
  if (isDamaged) throw failure;
  return <Text>The page</Text>;
}

it('stands in for a page that fails, reports it, and lets the user leave or try again', async () => {
  jest.spyOn(console, 'error').mockReturnValue();
  const report = jest.spyOn(appTracker, 'captureException').mockReturnValue();
  const leave = jest.fn();
  await render(
    <PageBoundary page="Palette" leave={leave}>
      <Page />
    </PageBoundary>,
  );
  expect(report).toHaveBeenCalledWith(failure, { page: 'Palette' });
  await fireEvent.press(screen.getByText('Close'));
  expect(leave).toHaveBeenCalled();
  isDamaged = false;
  await fireEvent.press(screen.getByText('Retry'));
  expect(screen.getByText('The page')).toBeTruthy();
});
