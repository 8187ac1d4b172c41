/*
 * Leads from the permission check to the search and the choice of an instrument. Discovery is
 * mounted only when useEnsurePermissions gives a truthy result, so its search hook doesn't run
 * earlier. The selected type then decides between the chooser and the instructions for that type,
 * while DiscoveryStatus lists what was found. Connecting itself begins with a press in that list.
 */
import { type PropsWithChildren, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { appTracker } from '@/app/tracking/appTracker';
import { ConnectionEventType } from '@/app/tracking/eventTypes';
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { strings } from '@/i18n/strings';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { LeastHeight } from '@/ui/LeastHeight';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { useDiscoveryInFront } from '../hooks/useDiscovery';
import { useEnsurePermissions } from '../hooks/useEnsurePermissions';
import { Gen3Instructions } from '../instructions/Gen3Instructions';
import { ChooseDeviceInstructionPath } from './ChooseDeviceInstructionPath';
import { DiscoveryStatus } from './DiscoveryStatus';
import { getDeviceClasses } from './getDeviceClasses';

/** Lets the user choose one of the instruments nearby. */
export const GetConnectedScreen = () => (
  <OuterWrapper withHeaderInset>
    <WithPermissions>
      <Discovery />
    </WithPermissions>
  </OuterWrapper>
);

function WithPermissions({ children }: PropsWithChildren) {
  // Should the result turn falsy again, Discovery is unmounted and its selection is lost.
  if (useEnsurePermissions()) return children;
  return (
    <View style={styles.waiting}>
      <Text primary large bold>
        {strings.common.checking_permissions}
      </Text>
      <ActivityIndicator size="large" color={themeProvider.colors.primary.content} />
    </View>
  );
}

function Discovery() {
  useDiscoveryInFront();
  const classes = getDeviceClasses();
  // A single class makes the chooser needless, so it is selected from the start. With no classes
  // this is false as well, and the chooser appears without buttons.
  const isOnlyOne = classes.length === 1;
  // The initial value counts at the first drawing only. Nothing sets the selection back to
  // undefined, so the chooser doesn't return until this component is mounted anew.
  const [selected, setSelected] = useState<DeviceTypeId | undefined>(isOnlyOne ? classes[0] : undefined);
  const select = (deviceType: DeviceTypeId) => {
    setSelected(deviceType);
    appTracker.trackConnectionEvent(ConnectionEventType.DeviceTypeSelectedForConnection, null, {
      deviceType,
    });
  };
  // When the single class was preselected, no filter is passed on, so found devices of another
  // model are listed too.
  return (
    <LeastHeight height={verticalScale(450)}>
      {selected ? (
        <Gen3Instructions targetDevice={selected} />
      ) : (
        <ChooseDeviceInstructionPath onDeviceSelected={select} />
      )}
      <DiscoveryStatus selectedHardware={isOnlyOne ? undefined : selected} />
    </LeastHeight>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: verticalScale(20) },
});
