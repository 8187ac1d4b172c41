/*
 * Chooses the front page of help by edition: the Pelmont menu with its sections, or a short list
 * with onboarding and, if the theme allows it, contact support. The choice is made in a component
 * without hooks of its own, so each page keeps its own hooks and reports its own screen view.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { appTracker } from '@/app/tracking/appTracker';
import { strings } from '@/i18n/strings';
import { Icons } from '@/res/Images';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { HelpItem } from './HelpItem';
import { PelmontHelpScreen } from './PelmontHelpScreen';

/** Where all help begins. */
export const HelpScreen = () => (themeManager.isPelmont ? <PelmontHelpScreen /> : <ShortHelpScreen />);

function ShortHelpScreen() {
  const navigation = useNavigation();
  // The custom link only lends its title to the contact row as a second line; a press goes to the
  // ContactSupport route whether or not a link is set.
  const { showContact, customSupportLink } = themeProvider.options;
  // The empty list reports the view once per mount, not on each render.
  useEffect(() => appTracker.trackScreenView('HelpScreen'), []);
  return (
    <OuterWrapper withHeaderInset>
      <AppScrollView>
        <Text primary textSize={themeProvider.textSizes.massive_plus} style={styles.title}>
          {strings.help.help_page_header}
        </Text>
        {showContact && (
          <HelpItem
            title={strings.buttons.contact_support}
            subTitle={customSupportLink?.title}
            imageSource={Icons.support}
            onPress={() => navigation.navigate('ContactSupport')}
          />
        )}
        <HelpItem
          title={strings.help.onboarding_link}
          imageSource={Icons.onboarding}
          onPress={() =>
            navigation.navigate('Onboarding', { onCompleteAction: 'goBack', gettingStartedShowClose: true })
          }
        />
      </AppScrollView>
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({ title: { width: '100%', padding: 16 } });
