/*
 * Lists the help pages of the instrument that the route's parameters name, and reports the view of
 * the screen. The device type selects the content paths and goes into the test IDs, while the
 * device name only serves as display text and tracking data. Content rows all lead to the same
 * Markdown screen with different parameters.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { appTracker } from '@/app/tracking/appTracker';
import { strings } from '@/i18n/strings';
import type { RouteParams } from '@/navigation/RouteParams';
import { HelpContentPaths } from '../content/HelpContentPaths';
import { SectionMenu } from './SectionMenu';

/** The guides of one instrument. */
export function DeviceHelpScreen({ route }: { route: { params: RouteParams['DeviceHelp'] } }) {
  const { navigate } = useNavigation();
  const { deviceType, deviceName } = route.params;
  // The type has to be a key of the devices table, since the rows below read its paths without a
  // check.
  const paths = HelpContentPaths.devices[deviceType];
  const texts = strings.pelmont;
  useEffect(
    () => appTracker.trackScreenView('DeviceHelpScreen', { deviceType, deviceName }),
    [deviceType, deviceName],
  );

  // The id goes only into the test ID: 'Battery' for 'tolvane-plus' gives
  // "HelpButton-tolvane-plus-Battery". The title is both the row's text and a parameter of the
  // opened page.
  const page = (id: string, title: string, contentPath: string) => ({
    title,
    testID: `HelpButton-${deviceType}-${id}`,
    onPress: () => navigate('MarkdownContent', { contentPath, title }),
  });

  return (
    <SectionMenu
      sections={[
        {
          title: `Help with ${deviceName}`,
          rows: [
            page('GettingStarted', texts.getting_started_guide, paths.gettingStarted),
            page('Connection', texts.connection_and_troubleshooting, paths.connection),
            page('Battery', texts.battery_charging_and_led_indicators, paths.battery),
            page('About', `About ${deviceName}`, paths.about),
            // The others have no videos yet.
            ...(deviceType === 'tolvane-plus'
              ? [page('VideoTutorials', texts.video_tutorials, paths.videoTutorials)]
              : []),
            {
              title: texts.contact_support,
              testID: `HelpButton-${deviceType}-ContactSupport`,
              onPress: () => navigate('ContactSupport'),
            },
          ],
        },
      ]}
    />
  );
}
