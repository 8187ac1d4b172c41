// Unit tests steer the simulated phone and instrument as the bench does.
process.env.EXPO_PUBLIC_BENCH = '1';
