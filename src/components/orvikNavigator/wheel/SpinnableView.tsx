import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, type GestureResponderEvent, View, type ViewInstance } from 'react-native';
import { angleAround, restingPlace, type Sample, shortestTurn, speedOf } from './spinning';

interface SpinnableViewProps {
  /** The only rotations at which it comes to rest, in degrees. */
  snapAngles: readonly number[];
  /** Reports each rotation, in degrees clockwise from the start. */
  onRotate(rotation: number): void;
  onRest(rotation: number): void;
  children: ReactNode;
}

interface Hold {
  /** The middle of the view on the page; known a moment after the touch. */
  center?: { x: number; y: number };
  /** Where around the center the finger is. */
  finger?: number;
  samples: Sample[];
}

/** Can be turned by hand around its middle, and turns on by itself when it is let go. */
export function SpinnableView({ snapAngles, onRotate, onRest, children }: SpinnableViewProps) {
  const frame = useRef<ViewInstance>(null);
  const hold = useRef<Hold>({ samples: [] });
  const angle = useRef(0);
  const isTurning = useRef(false);
  const [rotation] = useState(() => new Animated.Value(0));

  // An animation outlives the drawing in which it was started.
  const listeners = useRef({ onRotate, onRest });
  useEffect(() => {
    listeners.current = { onRotate, onRest };
  });

  useEffect(() => {
    const id = rotation.addListener(({ value }) => {
      angle.current = value;
      isTurning.current = true;
      listeners.current.onRotate(value);
    });
    return () => {
      rotation.removeListener(id);
      rotation.stopAnimation();
    };
  }, [rotation]);

  function grasp() {
    rotation.stopAnimation();
    const newHold: Hold = { samples: [] };
    hold.current = newHold;
    frame.current?.measure((_x, _y, width, height, pageX, pageY) => {
      newHold.center = { x: pageX + width / 2, y: pageY + height / 2 };
    });
    // Or Android would scroll the page of a low window instead.
    return true;
  }

  function turn({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
    const { center, finger, samples } = hold.current;
    if (!center) return;
    const newFinger = angleAround(center, { x: pageX, y: pageY });
    hold.current.finger = newFinger;
    if (finger !== undefined) rotation.setValue(angle.current + shortestTurn(finger, newFinger));
    samples.push({ angle: angle.current, time: Date.now() });
  }

  function letGo() {
    if (!isTurning.current) return;
    const rest = restingPlace(angle.current, speedOf(hold.current.samples, Date.now()), snapAngles);
    Animated.timing(rotation, {
      toValue: rest.angle,
      duration: rest.duration,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    }).start(({ finished }) => {
      if (!finished) return;
      isTurning.current = false;
      listeners.current.onRest(rest.angle);
    });
  }

  return (
    <View
      ref={frame}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={grasp}
      onResponderMove={turn}
      onResponderRelease={letGo}
      onResponderTerminate={letGo}
    >
      <Animated.View
        style={{
          transform: [
            { rotate: rotation.interpolate({ inputRange: [0, 360], outputRange: ['0deg', '360deg'] }) },
          ],
        }}
      >
        {children}
      </Animated.View>
    </View>
  );
}
