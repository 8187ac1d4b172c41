/*
 * Draws the screen behind the UpdateSplash route from its params: a picture, the texts of the
 * notes, and the buttons beneath. The texts arrive ready to show, while the labels of the buttons
 * come from strings. The Learn more button appears only when themeManager.isColorZephor is set,
 * the same flag by which ReleaseNotesImage picks its pictures.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { settings } from '@/platform/settings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import type { Notes } from './Notes';
import { ReleaseNotesImage } from './ReleaseNotesImage';

/** Shows after an update what it has brought. */
export function ReleaseNotes() {
  // The hooks stand before the early return below, because React needs the same hooks in the same
  // order on each render. A route without notes then draws nothing.
  const navigation = useNavigation();
  const notes = useNavigationParam<Notes>('notes');
  const onUpdateSplashDismiss = useNavigationParam<() => void>('onUpdateSplashDismiss');
  if (!notes) return null;

  // Goes back first and then runs the callback, the same order as the close button in the header.
  // The param is optional, so a route without it just closes.
  function close() {
    navigation.goBack();
    onUpdateSplashDismiss?.();
  }

  return (
    <OuterWrapper withHeaderInset>
      <AppScrollView>
        <ReleaseNotesImage />
        <NotesBlock notes={notes} />
        {themeManager.isColorZephor && (
          <SolidButton
            style={styles.learnMore}
            onPress={() => void navigationService.openURL(settings.links.colorZephor2)}
          >
            {strings.buttons.learn_more}
          </SolidButton>
        )}
        <PlainButton
          size={themeProvider.textSizes.large}
          textStyle={{ color: themeProvider.colors.primary.content }}
          style={styles.close}
          onPress={close}
        >
          {strings.buttons.close}
        </PlainButton>
      </AppScrollView>
    </OuterWrapper>
  );
}

/**
 * The header of a bullet serves as its key, so two bullets of the same notes must not share one. A
 * null bulletsHeader or closingRemarks leaves out its element, and an empty list of bullets adds
 * nothing.
 */
const NotesBlock = ({ notes }: { notes: Notes }) => (
  <View style={styles.notes}>
    <Heading>{notes.mainHeader}</Heading>
    <Paragraph>{notes.introContent}</Paragraph>
    {notes.bulletsHeader && <Heading>{notes.bulletsHeader}</Heading>}
    {notes.bullets.map(({ header, content }) => (
      <Text key={header} medium primary>
        <Text medium primary bold>{`•  ${header}  `}</Text>
        {content}
      </Text>
    ))}
    {notes.closingRemarks && <Paragraph>{notes.closingRemarks}</Paragraph>}
  </View>
);

const Heading = ({ children }: { children: string }) => (
  <Text large bold center primary>
    {children}
  </Text>
);

const Paragraph = ({ children }: { children: string }) => (
  <Text medium primary>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  notes: { paddingHorizontal: scale(36), gap: verticalScale(12) },
  learnMore: { width: '75%', alignSelf: 'center', marginTop: verticalScale(24) },
  close: { width: '100%', minHeight: verticalScale(44), marginTop: verticalScale(18) },
});
