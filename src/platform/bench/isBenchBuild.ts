/** Builds with the bench show the simulated instrument's panel and let tests steer the phone. */
export const isBenchBuild = process.env.EXPO_PUBLIC_BENCH === '1';
