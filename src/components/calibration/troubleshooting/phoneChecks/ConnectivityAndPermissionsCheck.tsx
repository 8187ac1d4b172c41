/*
 * Lists the checks that usePhoneChecks runs, shows a message for the problem it reports and offers
 * a button that fits the outcome. The hook owns all of the state, and the page only maps it: a
 * problem goes through messageOf into ErrorMessage, while NextStep gets two flags. When everything
 * has passed it leads on to 'DeviceReset', and when there is a problem it leads to support. As
 * long as checks are open both flags can be false, and then there is no button at all.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import { Screen } from '@/navigation/Screen';
import { useDismissModalStack } from '@/navigation/useDismissModalStack';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { host } from '@/platform/host';
import { scale, verticalScale } from '@/theme/scaling';
import { AppScrollView } from '@/ui/AppScrollView';
import { FloatingActionBar } from '@/ui/buttons/FloatingActionBar';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { CheckItem } from './CheckItem';
import { ErrorMessage } from './ErrorMessage';
import { type PhoneProblem, usePhoneChecks } from './usePhoneChecks';

/** The instrument is awake, so the reason why it doesn't pair may lie with the phone. */
export function ConnectivityAndPermissionsCheck() {
  const { isPermitted, hasInternet, hasServer, isUnrestricted, problem } = usePhoneChecks();
  const { color_sensor } = strings;
  return (
    <OuterWrapper>
      <AppScrollView contentContainerStyle={styles.page}>
        <Text primary huge bold center>
          {color_sensor.lets_check_things}
        </Text>
        <View>
          <CheckItem label={color_sensor.bluetooth_location_permissions} status={isPermitted} />
          <CheckItem label={color_sensor.internet_connection} status={hasInternet} />
          <CheckItem label={color_sensor.server_connection} status={hasServer} />
          {host.os === 'android' && (
            <CheckItem label={color_sensor.device_management} status={isUnrestricted} />
          )}
        </View>
        {problem && <ErrorMessage {...messageOf(problem)} />}
      </AppScrollView>
      <NextStep
        isFine={Boolean(isPermitted && hasInternet && hasServer && isUnrestricted)}
        hasProblem={problem !== undefined}
      />
    </OuterWrapper>
  );
}

/**
 * There is no default case, so a new kind of PhoneProblem needs a case of its own here.
 * 'restricted' brings no details, and ErrorMessage then leaves out its last line.
 */
function messageOf(problem: PhoneProblem) {
  const { errors } = strings;
  switch (problem) {
    case 'no-network':
      return {
        title: errors.connection_error,
        message: errors.no_internet_connection,
        details: errors.check_internet_connection,
      };
    case 'server-unreachable':
      return {
        title: errors.server_connection_error,
        message: errors.servers_unreachable,
        details: errors.check_connection_try_again,
      };
    case 'check-failed':
      return {
        title: errors.connection_check_failed,
        message: errors.failed_check_connectivity,
        details: errors.try_again_contact_support,
      };
    case 'restricted':
      return { title: errors.mdm_bluetooth_restricted_title, message: errors.mdm_bluetooth_restricted };
  }
}

/**
 * All hooks stand before the first return, because React needs the same hooks in the same order on
 * each render.
 */
function NextStep({ isFine, hasProblem }: { isFine: boolean; hasProblem: boolean }) {
  const navigation = useNavigation();
  const dismiss = useDismissModalStack();
  const targetDevice = useNavigationParam<DeviceTypeId>('targetDevice');
  if (isFine) {
    // The device is handed on so that the reset page can choose the drawing and the steps for the
    // same model.
    const goOn = () => navigation.navigate('DeviceReset', { targetDevice });
    return <FloatingActionBar noTabBar buttons={[{ label: strings.common.continue, onPress: goOn }]} />;
  }
  // Reached while checks are still open, and also when only the permissions are lacking:
  // usePhoneChecks reports no problem for those, so the list alone shows it.
  if (!hasProblem) return null;
  const contactSupport = () => {
    // Runs before the navigation, so that the modal pages are told to go before the support page
    // is asked for.
    dismiss.current();
    navigationService.navigate({ routeName: Screen.RootContactSupport });
  };
  const { contact_support } = strings.buttons;
  return (
    <FloatingActionBar
      noTabBar
      buttons={[{ label: contact_support, secondary: true, onPress: contactSupport }]}
    />
  );
}

const styles = StyleSheet.create({
  page: {
    paddingTop: verticalScale(24),
    paddingHorizontal: scale(20),
    paddingBottom: verticalScale(130),
    gap: verticalScale(20),
  },
});
