/*
 * Puts the main buttons of a page into a floating bar and stretches them across its width.
 * `BottomButton` is made to be a child of `BottomButtons`.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { scale } from '@/theme/scaling';
import { FloatingActionBar } from '@/ui/buttons/FloatingActionBar';
import type { SolidButtonProps } from '@/ui/buttons/SolidButton';
import { QCSolidButton } from './QCSolidButton';

/** The main buttons of a page, floating above its end. */
export const BottomButtons = ({ children }: { children: ReactNode }) => (
  <FloatingActionBar noTabBar vertical style={styles.bar}>
    {children}
  </FloatingActionBar>
);

/**
 * `style` comes after the spread, so it replaces one from the caller, and it overrides the
 * centring that `QCSolidButton` sets.
 */
export const BottomButton = (props: SolidButtonProps) => <QCSolidButton {...props} style={styles.button} />;

const styles = StyleSheet.create({
  bar: { marginHorizontal: scale(24) },
  button: { alignSelf: 'stretch' },
});
