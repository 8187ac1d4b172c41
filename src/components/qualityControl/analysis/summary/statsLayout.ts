import { StyleSheet } from 'react-native';
import { scale } from '@/theme/scaling';

/** The form of the card with the results of all runs, and of what holds its place. */
export const statsLayout = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(6),
    minHeight: scale(104),
    padding: scale(12),
    borderRadius: 8,
  },
  tile: { flex: 1, height: scale(80), borderRadius: 8, overflow: 'hidden' },
});
