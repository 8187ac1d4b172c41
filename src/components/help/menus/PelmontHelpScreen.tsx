/*
 * Builds the Pelmont edition's main help menu as plain data for SectionMenu: one section on the
 * app and one on the instruments. Small helpers make the repeated rows, and each row carries its
 * own navigation. Pages with text go to the Markdown screen, while instruments go to a further
 * menu.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { appTracker } from '@/app/tracking/appTracker';
import { strings } from '@/i18n/strings';
import { Devices } from '@/res/Images';
import { HelpContentPaths, type HelpDeviceType } from '../content/HelpContentPaths';
import { SectionMenu } from './SectionMenu';

export function PelmontHelpScreen() {
  const { navigate } = useNavigation();
  const texts = strings.pelmont;
  useEffect(() => appTracker.trackScreenView('PelmontHelpScreen'), []);

  // The title travels along as a parameter, so the opened page can show the same words as the row.
  const page = (title: string, contentPath: string) => ({
    title,
    onPress: () => navigate('MarkdownContent', { contentPath, title }),
  });
  // Passes no content path, because DeviceHelpScreen finds the paths itself from the type. The
  // name goes with it for that screen's titles.
  const device = (deviceName: string, deviceType: HelpDeviceType, iconSrc: ImageSourcePropType) => ({
    title: deviceName,
    iconSrc,
    onPress: () => navigate('DeviceHelp', { deviceType, deviceName }),
  });

  // SectionMenu uses titles as keys, so two rows of one section must not share a title, nor may
  // the two sections.
  return (
    <SectionMenu
      sections={[
        {
          title: texts.help_with_the_app,
          rows: [
            { title: texts.whats_new, onPress: () => navigate('PreOnboarding') },
            {
              title: texts.app_walkthrough,
              onPress: () =>
                navigate('Onboarding', { onCompleteAction: 'goBack', gettingStartedShowClose: true }),
            },
            page(texts.app_faq, HelpContentPaths.APP_FAQ),
            page(texts.tips_and_advice, HelpContentPaths.TIPS_AND_ADVICE),
            { title: texts.contact_support, onPress: () => navigate('ContactSupport') },
          ],
        },
        {
          title: texts.help_with_your_device,
          rows: [
            device(texts.tolvane_plus, 'tolvane-plus', Devices.tolvaneLine),
            device(texts.vandrel_match_pro, 'vandrel-match-pro', Devices.vandrelMatchProLine),
            device(texts.vandrel_match, 'vandrel-match', Devices.colorZephor),
          ],
        },
      ]}
    />
  );
}
