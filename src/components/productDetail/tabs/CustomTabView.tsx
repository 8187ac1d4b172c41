/*
 * Switches between pages without unmounting those already seen. A press stores the selected index
 * and adds it to the visited ones; visited pages are then rendered, and all but the current one
 * are hidden by style, so their state outlives a switch.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDims } from '@/app/hooks/storeHooks';
import { themeProvider } from '@/theme/themeManager';
import { TabBar } from './TabBar';
import type { TabRoute } from './TabRoute';

interface TabPage extends TabRoute {
  screen(): ReactNode;
}

/** Pages below a bar with their titles. Each is built on the first visit and then kept. */
export function CustomTabView({ routes }: { routes: readonly TabPage[] }) {
  const { width } = useAppDims();
  const [selected, setSelected] = useState(0);
  const [visited, setVisited] = useState<readonly number[]>([0]);
  // Falls back to the first page when the routes have become fewer: with 2 selected and two routes
  // left, page 0 is shown. Index 0 is in visited from the start, so that page is built.
  const current = selected < routes.length ? selected : 0;
  if (routes.length === 0) return null;

  const select = (index: number) => {
    setSelected(index);
    if (!visited.includes(index)) setVisited([...visited, index]);
  };
  return (
    <View style={styles.fill}>
      <TabBar routes={routes} selectedIndex={current} onTabPress={select} width={width} />
      <View style={[styles.fill, { backgroundColor: themeProvider.colors.primary.background }]}>
        {routes.map(
          ({ key, screen }, index) =>
            visited.includes(index) && (
              <View key={key} style={index === current ? styles.fill : styles.hidden}>
                {screen()}
              </View>
            ),
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, hidden: { display: 'none' } });
