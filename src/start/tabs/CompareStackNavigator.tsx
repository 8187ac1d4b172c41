/*
 * Decides once, while the module loads, what the compare tab opens: the comparison stack alone, or
 * a navigator with that stack and quality control as tabs under a shared bar. A theme option that
 * changes later has no effect on this choice.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { CompareInnerStack, InspectStackNavigator } from '@/components/compare/routes';
import { QCStack } from '@/components/qualityControl/routes';
import { withPages } from '@/navigation/route';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { CompareQCTabBar } from './CompareQCTabBar';
import { tabLayout } from './tabLayout';

const Tab = createBottomTabNavigator();
const Comparison =
  themeProvider.options.comparePage?.style === 'modern_v3' ? InspectStackNavigator : CompareInnerStack;

/**
 * Feeds both the tabs and withPages, so the two can't disagree on names. The order of the keys is
 * the order of the tabs.
 */
const pages = { Compare: Comparison, QualityControl: QCStack };

const CompareQCTabs = () => (
  <Tab.Navigator
    backBehavior="history"
    tabBar={(props) => <CompareQCTabBar {...props} />}
    screenLayout={tabLayout}
    screenOptions={{
      headerShown: false,
      tabBarPosition: 'top',
      sceneStyle: { backgroundColor: themeProvider.colors.primary.background },
    }}
  >
    {Object.entries(pages).map(([name, component]) => (
      <Tab.Screen key={name} name={name} component={component} />
    ))}
  </Tab.Navigator>
);

/** With quality control beside the comparison, where the edition has it. */
export const CompareStackNavigator = themeManager.shouldEnableQCFeatures
  ? withPages(CompareQCTabs, pages)
  : Comparison;
