import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { hasNativeDriver } from '@/platform/browser/hasNativeDriver';
import { Misc } from '@/res/Images';
import { type AreaSize, tileImageSize, tileRestingTopPosition } from './layoutCalcs';

/** "Brantix1Mode" has three tiles, white, green and blue; the other has white and blue. */
export type TileMode = 'Brantix1Mode' | 'Brantix3Mode';

export interface TileMoves {
  /** Brings the next tile to the centre. */
  moveLeft(): void;
  moveRight(steps?: number): void;
}

interface AnimatedTilesProps extends AreaSize {
  ref?: Ref<TileMoves>;
  mode: TileMode;
  onAnimationCompleted(): void;
}

const delayMs = 250;
const splitMs = 350;
const spreadMs = 500;
const shiftMs = 500;

/** How far the tiles part at first, in sides of a tile. Blue lies on top, white below all. */
const white = { source: Misc.whiteTile, split: 0.3 };
const green = { source: Misc.greenTile, split: 0 };
const blue = { source: Misc.blueTile, split: -0.4 };

const tilesOf = (mode: TileMode) =>
  mode === 'Brantix1Mode' ? [white, green, blue] : [white, { ...blue, split: green.split }];

const move = (value: Animated.Value, toValue: number, duration: number, delay = 0) =>
  Animated.timing(value, { toValue, duration, delay, useNativeDriver: hasNativeDriver });

/** A stack of tiles that lays itself out in a row. The tile in the centre is the one to scan. */
export function AnimatedTiles({ ref, width, height, mode, onAnimationCompleted }: AnimatedTilesProps) {
  /** 0: a stack, 1: parted, 2: on the ground. */
  const [fall] = useState(() => new Animated.Value(0));
  /** 0: one above the other, 1: half a width apart. */
  const [spread] = useState(() => new Animated.Value(0));
  /** Which tile is in the centre. */
  const [shift] = useState(() => new Animated.Value(0));
  const centred = useRef(0);

  const onCompleted = useEffectEvent(onAnimationCompleted);
  useEffect(() => {
    const opening = Animated.sequence([
      move(fall, 1, splitMs, delayMs),
      Animated.parallel([move(fall, 2, splitMs, delayMs), move(spread, 1, spreadMs, delayMs)]),
    ]);
    opening.start(({ finished }) => finished && onCompleted());
    return () => opening.stop();
  }, [fall, spread]);

  useImperativeHandle(ref, () => {
    const moveBy = (steps: number) => {
      centred.current += steps;
      move(shift, centred.current, shiftMs).start();
    };
    return { moveLeft: () => moveBy(1), moveRight: (steps = 1) => moveBy(-steps) };
  }, [shift]);

  const area = { width, height };
  const side = tileImageSize(area);
  const middle = { left: (width - side) / 2, top: (height - side) / 2 };
  return tilesOf(mode).map(({ source, split }, place) => {
    const away = Animated.subtract(Animated.multiply(spread, place), shift);
    const top = fall.interpolate({
      inputRange: [0, 1, 2],
      outputRange: [middle.top, middle.top + split * side, tileRestingTopPosition(area)],
    });
    return (
      <Animated.Image
        key={source}
        source={source}
        style={[
          styles.tile,
          {
            left: middle.left,
            width: side,
            height: side,
            transform: [{ translateX: Animated.multiply(away, width / 2) }, { translateY: top }],
          },
        ]}
      />
    );
  });
}

const styles = StyleSheet.create({ tile: { position: 'absolute', top: 0 } });
