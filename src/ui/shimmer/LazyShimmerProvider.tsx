import { createContext, type PropsWithChildren, useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

const sweepMs = 3000;

/** One sweep of light for all blocks below a provider; it rests while no block shows. */
class Sweep {
  /** From 0 to 1, over and over. */
  readonly position = new Animated.Value(0);
  private blocks = 0;
  private readonly loop = Animated.loop(
    Animated.timing(this.position, {
      toValue: 1,
      duration: sweepMs,
      easing: Easing.linear,
      useNativeDriver: false,
      // In browsers lists draw no further rows while an interaction lasts, and this one never ends.
      isInteraction: false,
    }),
  );

  /** Gives the function that ends it. */
  join(): () => void {
    this.blocks += 1;
    if (this.blocks === 1) this.loop.start();
    return () => {
      this.blocks -= 1;
      if (this.blocks === 0) this.loop.stop();
    };
  }
}

export const SweepContext = createContext<Sweep | null>(null);

/** Lets the placeholders below it shimmer in step. */
export function LazyShimmerProvider({ children }: PropsWithChildren) {
  const [sweep] = useState(() => new Sweep());
  useEffect(() => () => sweep.position.stopAnimation(), [sweep]);
  return <SweepContext value={sweep}>{children}</SweepContext>;
}
