import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { CompareInnerStack, InspectStackNavigator } from '@/components/compare/routes';
import { QCStack } from '@/components/qualityControl/routes';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { CompareQCTabBar } from './CompareQCTabBar';
import { tabLayout } from './tabLayout';

const Tab = createBottomTabNavigator();
const Comparison =
  themeProvider.options.comparePage?.style === 'modern_v3' ? InspectStackNavigator : CompareInnerStack;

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
    <Tab.Screen name="Compare" component={Comparison} />
    <Tab.Screen name="QualityControl" component={QCStack} />
  </Tab.Navigator>
);

/** With quality control beside the comparison, where the edition has it. */
export const CompareStackNavigator = themeManager.shouldEnableQCFeatures ? CompareQCTabs : Comparison;
