/*
 * Tells how to charge an instrument, what its light shows meanwhile and what to try if that fails,
 * all in one scrolling page with a bar of two buttons over it. Both buttons close the modal stack.
 * The one for support then opens the contact page, while OK first unpairs an instrument that isn't
 * connected and ready.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { store } from '@/app/state/store';
import { strings } from '@/i18n/strings';
import { AppConnectionManager } from '@/instrument/AppConnectionManager';
import { navigationService } from '@/navigation/navigationService';
import { Screen } from '@/navigation/Screen';
import { useDismissModalStack } from '@/navigation/useDismissModalStack';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { FloatingActionBar } from '@/ui/buttons/FloatingActionBar';
import { OuterWrapper, SubtleDivider } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { BatteryLightInstructions } from './BatteryLightInstructions';

export function BatteryChargingHelpScreen() {
  const { color_sensor, help } = strings;
  return (
    <OuterWrapper>
      <AppScrollView contentContainerStyle={styles.page}>
        <Text primary huge bold center>
          {color_sensor.lets_charge_device}
        </Text>
        <IconLine icon="plug">{color_sensor.plug_device_usb}</IconLine>
        <IconLine icon="clock-o">{color_sensor.allow_90_minutes}</IconLine>
        <Text primary large center>
          {color_sensor.once_charged_try_again}
        </Text>
        <SubtleDivider />
        <BatteryLightInstructions />
        <SubtleDivider />
        <Text primary huge bold center>
          {help.having_trouble}
        </Text>
        <View style={styles.tips}>
          {[
            help.troubleshooting_tips,
            help.try_different_cable,
            help.try_different_charger,
            help.still_having_trouble,
          ].map((line) => (
            <Text key={line} primary large>
              {line}
            </Text>
          ))}
        </View>
      </AppScrollView>
      <Buttons />
    </OuterWrapper>
  );
}

interface IconLineProps {
  /**
   * Taken from the props of FontAwesome, so a name that the icon set lacks doesn't compile.
   */
  icon: ComponentProps<typeof FontAwesome>['name'];
  children: string;
}

const IconLine = ({ icon, children }: IconLineProps) => (
  <View style={styles.iconLine}>
    <FontAwesome name={icon} size={scale(22)} color={themeProvider.colors.primary.content} />
    <Text primary large bold style={styles.iconText}>
      {children}
    </Text>
  </View>
);

function Buttons() {
  // A ref, so each handler calls the function that is current when it gets there, not the one from
  // the render in which it was made.
  const dismiss = useDismissModalStack();
  // Dismissing comes first, so that it applies to the help pages and not to the contact page
  // opened after it.
  const contactSupport = () => {
    dismiss.current();
    navigationService.navigate({ routeName: Screen.RootContactSupport });
  };
  const finish = async () => {
    // The user pairs it again once it is charged, unless it is back already. Unpairing ends every search, also one
    // that the page below begins.
    if (!store.getState().device.connectionState.isConnectedAndReady) await AppConnectionManager.unpair();
    // Runs after unpairing has ended, so the page stays in view until then. An instrument that is
    // connected and ready skips the wait and keeps its pairing.
    dismiss.current();
  };
  const { contact_support, ok } = strings.buttons;
  // A custom support link changes only the text of the button; a press leads to the same contact
  // page.
  const label = themeProvider.options.customSupportLink?.title ?? contact_support;
  return (
    <FloatingActionBar
      noTabBar
      buttons={[
        { label, secondary: true, onPress: contactSupport },
        { label: ok, onPress: () => void finish() },
      ]}
    />
  );
}

/**
 * The large bottom padding lets the last tip scroll clear of the floating buttons. flexShrink
 * makes a long line wrap beside its icon instead of running out of the row.
 */
const styles = StyleSheet.create({
  page: {
    paddingTop: verticalScale(24),
    paddingHorizontal: scale(20),
    paddingBottom: verticalScale(130),
    gap: verticalScale(18),
  },
  iconLine: { flexDirection: 'row', alignItems: 'center', gap: scale(12) },
  iconText: { flexShrink: 1 },
  tips: { gap: verticalScale(8) },
});
