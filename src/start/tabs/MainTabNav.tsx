import {
  BottomTabBar,
  type BottomTabBarProps,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import { Image, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { publishTabBarHeight } from '@/app/toast/tabBarHeight';
import { SessionNavTracker } from '@/app/tracking/SessionNavTracker';
import { DaxmoorStack } from '@/components/match/routes';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { host } from '@/platform/host';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { UncutText } from '@/ui/text/UncutText';
import { mainTabs } from './mainTabs';
import { tabLayout } from './tabLayout';

const Tab = createBottomTabNavigator();

/** The toolkit's own height has no room for labels of this size. */
const minBarHeight = 58;
const barHeight = Math.max(verticalScale(56), minBarHeight);

export const MainTabNav = () => (themeManager.isDaxmoor ? <DaxmoorStack /> : <Tabs />);

/** The toolkit makes a route's key from its name, "-" and something unique. */
const countPress = (routeKey = '') => {
  const [id] = routeKey.split('-');
  if (id) SessionNavTracker.trackTabPress(id);
};

/** In browsers the bar comes before the pages, whose lists may never end for a keyboard. It is only drawn below them. */
const below = { order: 1 } as ViewStyle;

const MeasuredTabBar = (props: BottomTabBarProps) => (
  <View
    style={runsInBrowser && below}
    onLayout={({ nativeEvent }) => publishTabBarHeight(nativeEvent.layout.height)}
  >
    <BottomTabBar {...props} />
  </View>
);

/** The maker's own editions have no ground of its own behind the bar. */
function tabColors() {
  const { navigation, primary } = themeProvider.colors;
  if (themeManager.isQuillet) {
    return { bar: primary.background, active: primary.background, inactive: primary.background };
  }
  return {
    bar: navigation.background,
    active: navigation.activeBackgroundColor,
    inactive: navigation.inactiveBackgroundColor,
  };
}

function Tabs() {
  const { navigation, primary } = themeProvider.colors;
  const { medium } = themeProvider.textSizes;
  const { bottom } = useSafeAreaInsets();
  const colors = tabColors();
  const border = themeManager.isPelmont
    ? { borderTopWidth: scale(0.2), borderTopColor: navigation.border }
    : { borderTopWidth: 0 };
  return (
    <Tab.Navigator
      initialRouteName="color_match"
      backBehavior="initialRoute"
      tabBar={(props) => <MeasuredTabBar {...props} />}
      screenLayout={tabLayout}
      screenListeners={{ tabPress: ({ target }) => countPress(target) }}
      screenOptions={{
        headerShown: false,
        freezeOnBlur: true,
        sceneStyle: { backgroundColor: primary.background },
        tabBarPosition: runsInBrowser ? 'top' : 'bottom',
        // Android lifts the page above its keyboard, and the bar with it. On iPhones the keyboard covers the bar.
        tabBarHideOnKeyboard: host.os === 'android',
        tabBarStyle: {
          height: barHeight + bottom,
          paddingTop: 0,
          paddingBottom: bottom,
          backgroundColor: colors.bar,
          borderBottomWidth: 0,
          ...border,
        },
        // The toolkit puts icon and label at the top of the bar.
        tabBarLabelPosition: 'below-icon',
        tabBarIconStyle: { marginTop: (barHeight - minBarHeight) / 2 },
        tabBarActiveTintColor: navigation.activeTintColor,
        tabBarInactiveTintColor: navigation.inactiveTintColor,
        tabBarActiveBackgroundColor: colors.active,
        tabBarInactiveBackgroundColor: colors.inactive,
      }}
    >
      {mainTabs().map(({ id, title, icon, screen }) => (
        <Tab.Screen
          key={id}
          name={id}
          component={screen}
          options={{
            title,
            tabBarLabel: ({ focused, color }) => (
              <UncutText
                color={color}
                fontSize={focused ? medium * 0.95 : medium}
                fontWeight={focused ? '600' : 'normal'}
              >
                {title}
              </UncutText>
            ),
            tabBarIcon: ({ color }) => (
              <Image source={icon} tintColor={color} resizeMode="contain" style={styles.icon} />
            ),
          }}
        />
      ))}
    </Tab.Navigator>
  );
}

const styles = StyleSheet.create({ icon: { width: 24, height: 24, marginBottom: 4 } });
