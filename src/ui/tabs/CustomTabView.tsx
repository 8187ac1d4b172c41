import { type ComponentType, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import { TabShown } from './TabShown';

interface Tab {
  /** Unique among the tabs of a view. */
  key: string;
  title: string;
}

interface TabPage extends Tab {
  screen(view: { select: (key: string) => void }): ReactNode;
}

export interface TabViewBarProps {
  routes: readonly Tab[];
  selectedKey: string;
  onTabPress(key: string): void;
}

interface CustomTabViewProps {
  routes: readonly TabPage[];
  Bar: ComponentType<TabViewBarProps>;
}

/** Pages below a bar with their titles. Each is built on the first visit and then kept. Tabs may come and go. */
export function CustomTabView({ routes, Bar }: CustomTabViewProps) {
  const [chosen, setChosen] = useState<string>();
  const [visited, setVisited] = useState<readonly string[]>([]);
  const current = routes.find(({ key }) => key === chosen) ?? routes[0];
  if (!current) return null;
  // The first page has not been chosen by anybody.
  if (!visited.includes(current.key)) setVisited([...visited, current.key]);
  return (
    <View style={styles.fill}>
      <Bar routes={routes} selectedKey={current.key} onTabPress={setChosen} />
      <View style={[styles.fill, { backgroundColor: themeProvider.colors.primary.background }]}>
        {routes.map(
          ({ key, screen }) =>
            visited.includes(key) && (
              <View key={key} style={key === current.key ? styles.fill : styles.hidden}>
                <TabShown value={key === current.key}>{screen({ select: setChosen })}</TabShown>
              </View>
            ),
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, hidden: { display: 'none' } });
