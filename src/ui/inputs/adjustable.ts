import type { AccessibilityActionEvent, ViewProps } from 'react-native';

export type ArrowKey = 'ArrowRight' | 'ArrowUp' | 'ArrowLeft' | 'ArrowDown';

const stepOfArrow: Record<ArrowKey, 1 | -1> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 };

interface Changes {
  /** The next value or the one before, which is all that the screen readers of phones ask for. */
  move: (step: 1 | -1) => void;
  /** For values that lie in a plane. Without it the arrows lead to the next and the one before too. */
  moveTowards?: (arrow: ArrowKey) => void;
}

/** Lets arrow keys and screen readers set what others drag. */
export const adjustable = ({
  move,
  moveTowards = (arrow) => move(stepOfArrow[arrow]),
}: Changes): ViewProps => ({
  accessible: true,
  accessibilityRole: 'adjustable',
  accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
  onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
    move(nativeEvent.actionName === 'increment' ? 1 : -1),
  tabIndex: 0,
  onKeyDown(event) {
    const { key } = event.nativeEvent;
    if (!(key in stepOfArrow)) return;
    // The page would scroll.
    event.preventDefault();
    moveTowards(key as ArrowKey);
  },
});
