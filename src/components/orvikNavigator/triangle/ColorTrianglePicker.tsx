/*
 * Lets the user choose a notation by dragging a knob, or by the steps and arrows that adjustable
 * passes on. A drag goes through start, move and end: start notes where finger and tip are, move
 * previews the notation in reach, and end selects it or sends the knob home. The drag lives in a
 * ref, so moving the finger renders nothing by itself; the knob follows through the animated
 * value. Outside a drag, the selected notation decides where the knob stands.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, Image, StyleSheet } from 'react-native';
import type { OrvikColorNotation } from '@/color-science/orvik/orvikData';
import { strings } from '@/i18n/strings';
import { haptics } from '@/platform/haptics';
import { Brands } from '@/res/Images';
import { adjustable } from '@/ui/inputs/adjustable';
import { notationInReach, notationTowards, type Point, placeOfNotation, type Triangle } from './geometry';

export interface NotationCallbacks {
  onSelectColorNotation(notation: OrvikColorNotation): void;
  onSelectPreviewColorNotation(notation: OrvikColorNotation): void;
  onClearPreviewColorNotation(): void;
}

interface ColorTrianglePickerProps extends NotationCallbacks {
  triangle: Triangle;
  colorNotations: readonly OrvikColorNotation[];
  selectedColorNotation: OrvikColorNotation;
  onInteractionStart(): void;
  onInteractionEnd(): void;
}

interface Drag {
  /** Where the finger went down on the page, and the tip of the knob at that moment. */
  finger: Point;
  /**
   * The tip is kept as it was at the start, not updated by the jumps, so that later moves add the
   * whole way of the finger to it.
   */
  tip: Point;
  /** The notation that the knob stands on. */
  notation?: OrvikColorNotation;
}

const toXY = ({ left, top }: Point) => ({ x: left, y: top });

const fingerOf = ({ nativeEvent }: GestureResponderEvent): Point => ({
  left: nativeEvent.pageX,
  top: nativeEvent.pageY,
});

/** The knob. Its tip stands on the selected notation, and jumps from one notation to the next while it is dragged. */
export function ColorTrianglePicker({
  triangle,
  colorNotations,
  selectedColorNotation,
  onSelectColorNotation,
  onSelectPreviewColorNotation,
  onClearPreviewColorNotation,
  onInteractionStart,
  onInteractionEnd,
}: ColorTrianglePickerProps) {
  const drag = useRef<Drag>(undefined);
  const home = placeOfNotation(triangle, selectedColorNotation);
  // The initialiser runs once, so one animated value serves all renders.
  const [place] = useState(() => new Animated.ValueXY(toXY(home)));

  // Taken apart into numbers because home is a new object on each render, which as a dependency
  // would run the effect every time.
  const { left, top } = home;
  useEffect(() => {
    // A drag in progress owns the knob; a new selection or width must not pull it from under the
    // finger.
    if (!drag.current) place.setValue({ x: left, y: top });
  }, [place, left, top]);

  function start(event: GestureResponderEvent) {
    // The knob may still be springing home from the last drag, and that animation would go on
    // overwriting what move sets.
    place.stopAnimation();
    // Starting out with the selected notation means that a press without a move selects it again,
    // and that no preview is sent until the knob reaches another one.
    drag.current = { finger: fingerOf(event), tip: home, notation: selectedColorNotation };
    onInteractionStart();
    // Or Android would scroll the page of a low window instead.
    return true;
  }

  function move(event: GestureResponderEvent) {
    const { current } = drag;
    if (!current) return;
    const finger = fingerOf(event);
    // A finger that went down at left 200 and is now at 215 puts a tip from 150 at 165, however
    // often the knob has jumped in between.
    const tip = {
      left: current.tip.left + finger.left - current.finger.left,
      top: current.tip.top + finger.top - current.finger.top,
    };
    const notation = notationInReach(triangle, colorNotations, tip);
    // The knob shows the snapped place, yet the free tip is reckoned anew on each move, so the
    // knob can leave a notation again.
    place.setValue(toXY(notation ? placeOfNotation(triangle, notation) : tip));
    // Move events come far more often than the notation changes; without this return each of them
    // would repeat the preview and the tick.
    if (notation === current.notation) return;
    current.notation = notation;
    if (!notation) {
      onClearPreviewColorNotation();
      return;
    }
    onSelectPreviewColorNotation(notation);
    haptics.tick();
  }

  function end(notation?: OrvikColorNotation) {
    // Cleared before the callbacks, so that the effect above may place the knob again once a new
    // selection is rendered.
    drag.current = undefined;
    onInteractionEnd();
    if (notation) {
      onSelectColorNotation(notation);
      return;
    }
    // Reached when the knob was let go out of reach of all notations, or when the gesture was
    // taken away, which passes no notation even if one was in reach.
    onClearPreviewColorNotation();
    Animated.spring(place, { toValue: toXY(home), friction: 7, tension: 40, useNativeDriver: false }).start();
  }

  // Past either end of the list the index finds nothing, and an arrow may have no notation on its
  // side; then the selection stays.
  const select = (notation?: OrvikColorNotation) => notation && onSelectColorNotation(notation);
  return (
    <Animated.View
      {...adjustable({
        move: (step) => select(colorNotations[colorNotations.indexOf(selectedColorNotation) + step]),
        moveTowards: (arrow) =>
          select(notationTowards(triangle, colorNotations, selectedColorNotation, arrow)),
      })}
      aria-label={strings.orvik.nuance}
      aria-valuetext={selectedColorNotation.orvik.notation}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={start}
      onResponderMove={move}
      onResponderRelease={() => end(drag.current?.notation)}
      onResponderTerminate={() => end()}
      style={[styles.touchArea, { transform: place.getTranslateTransform() }]}
    >
      <Image source={Brands.orvik.picker} style={styles.picture} />
    </Animated.View>
  );
}

const picture = { width: 49.4375, height: 80 };
/** So much of the touch area lies above the tip, where the finger would hide the notation. */
const above = 80 / 3;

/**
 * The negative left and top put the tip at the origin of the view, so the translation can be the
 * place of the tip itself. The picture is centred on it: 40 - 49.4375 / 2 is about 15.3 from the
 * left edge of the area.
 */
const styles = StyleSheet.create({
  touchArea: { position: 'absolute', left: -40, top: -above, width: 80, height: above + picture.height },
  picture: { ...picture, position: 'absolute', left: 40 - picture.width / 2, top: above },
});
