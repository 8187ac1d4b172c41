/*
 * Checks that the delete button for screen readers answers to the event of either platform, and
 * that one activation deletes once.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { initTranslations } from '@/i18n/translate';
import { SwipeToDeleteRow } from './SwipeToDeleteRow';

// The button is looked up by its translated label, so the translations have to be there first.
beforeAll(initTranslations);

it.each([
  ['iOS', 'accessibilityTap'],
  ['Android', 'accessibilityAction'],
])('deletes when a screen reader of %s activates the end of the row', async (_, event) => {
  const handleDelete = jest.fn();
  await render(
    <SwipeToDeleteRow handleDelete={handleDelete}>
      <Text>Run 1</Text>
    </SwipeToDeleteRow>,
  );
  // The row is closed, so this finds the narrow edge at its end; the button that swiping uncovers
  // is `aria-hidden` and passed over.
  await fireEvent(screen.getByRole('button', { name: 'Delete' }), event);
  expect(handleDelete).toHaveBeenCalledTimes(1);
});
