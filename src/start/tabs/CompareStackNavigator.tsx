import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { CompareInnerStack } from '@/components/compare/routes';
import { QCStack } from '@/components/qualityControl/routes';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { CompareQCTabBar } from './CompareQCTabBar';
import { tabLayout } from './tabLayout';

const Tab = createBottomTabNavigator();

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
    <Tab.Screen name="Compare" component={CompareInnerStack} />
    <Tab.Screen name="QualityControl" component={QCStack} />
  </Tab.Navigator>
);

/** With quality control beside the comparison, where the edition has it. */
export const CompareStackNavigator = themeManager.shouldEnableQCFeatures ? CompareQCTabs : CompareInnerStack;
