import FontAwesome from '@expo/vector-icons/FontAwesome';
import { type ReactNode, useEffectEvent, useState } from 'react';
import {
  Animated,
  PanResponder,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { strings } from '@/i18n/strings';
import { hasNativeDriver } from '@/platform/browser/hasNativeDriver';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { brantixColorDefs } from '@/theme/brantixColorDefs';

interface SwipeToDeleteRowProps {
  children: ReactNode;
  handleDelete: () => void;
  /** Hears when the row opens and closes. */
  onSwipe?: (isOpen: boolean) => void;
  /** For the button, which is as high as the row. */
  actionStyle?: StyleProp<ViewStyle>;
}

const actionWidth = 64;
/** Past it the row opens, or closes again. */
const threshold = 30;

/** Swiping the row to the left uncovers a button that deletes it. Screen readers meet one at the end of the row. */
export function SwipeToDeleteRow({ children, handleDelete, onSwipe, actionStyle }: SwipeToDeleteRowProps) {
  const [offset] = useState(() => new Animated.Value(0));
  const [isOpen, setOpen] = useState(false);
  const [isMoving, setMoving] = useState(false);

  const settle = (willOpen: boolean) => {
    setOpen(willOpen);
    setMoving(false);
    onSwipe?.(willOpen);
    Animated.timing(offset, {
      toValue: willOpen ? -actionWidth : 0,
      duration: 150,
      useNativeDriver: hasNativeDriver,
    }).start();
  };
  const start = useEffectEvent(() => {
    setMoving(true);
    onSwipe?.(true);
  });
  const move = useEffectEvent((dx: number) =>
    offset.setValue(Math.min(0, Math.max(-actionWidth, dx - (isOpen ? actionWidth : 0)))),
  );
  /** A tap closes an open row. */
  const end = useEffectEvent((dx: number) => settle(dx < -threshold));
  const takesTap = useEffectEvent(() => isOpen);

  const [touches] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => takesTap(),
      // Scrolling the list and pressing the row go on as if there were nothing to swipe.
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > 8 && Math.abs(dx) > 2 * Math.abs(dy),
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => start(),
      onPanResponderMove: (_, { dx }) => move(dx),
      onPanResponderRelease: (_, { dx }) => end(dx),
      onPanResponderTerminate: () => end(0),
    }),
  );

  // Who uses a keyboard opens the row by going on to its button.
  const canReach = isOpen || runsInBrowser;
  const deleteRow = () => {
    settle(false);
    handleDelete();
  };
  return (
    <View style={styles.row} {...touches.panHandlers}>
      <Animated.View
        style={{
          transform: [{ translateX: offset }],
          // Browsers take the end of a swipe for a press on the row.
          pointerEvents: isOpen || isMoving ? 'none' : 'auto',
        }}
      >
        {children}
      </Animated.View>
      {!canReach && (
        // An action of the whole row would take the row's own buttons away from screen readers.
        <View
          accessible
          accessibilityRole="button"
          accessibilityLabel={strings.buttons.delete}
          // Android heeds the action, iOS the tap.
          accessibilityActions={[{ name: 'activate' }]}
          onAccessibilityAction={deleteRow}
          onAccessibilityTap={deleteRow}
          style={styles.edge}
        />
      )}
      <Animated.View
        aria-hidden={!canReach}
        // It comes in from the right with the row; behind a closed one it would shine through round corners.
        style={[
          styles.action,
          actionStyle,
          { transform: [{ translateX: Animated.add(offset, actionWidth) }] },
        ]}
      >
        <Pressable
          role="button"
          aria-label={strings.buttons.delete}
          disabled={!canReach}
          onFocus={() => !isOpen && settle(true)}
          onBlur={() => settle(false)}
          onPress={deleteRow}
          style={styles.button}
        >
          <FontAwesome name="trash" size={22} color="#FFFFFF" />
        </Pressable>
      </Animated.View>
    </View>
  );
}

// Browsers scroll what is merely hidden when its button gets the focus, and leave it so.
const clipped = { overflowX: 'clip', overflowY: 'clip' };

const styles = StyleSheet.create({
  // A mouse that swipes would mark the texts.
  row: { overflow: 'hidden', userSelect: 'none', ...clipped },
  edge: { position: 'absolute', top: 0, bottom: 0, right: 0, width: 1, pointerEvents: 'none' },
  action: { position: 'absolute', top: 0, bottom: 0, right: 0, width: actionWidth },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: brantixColorDefs.red },
});
