/*
 * Offers two buttons over the list of folders: one opens the page for a new folder and saves the
 * colour into it on submit, the other closes the list.
 */
import { useNavigation } from '@react-navigation/native';
import { Alerts } from '@/app/alerts/Alerts';
import { Palette } from '@/datastore/records/Palette';
import { strings } from '@/i18n/strings';
import { keyboard } from '@/platform/keyboard';
import { FloatingActionBar } from '@/ui/buttons/FloatingActionBar';

export function SaveToPaletteFloatingButtons({ save }: { save: (palette: Palette) => Promise<void> }) {
  const navigation = useNavigation();
  const createFolder = () =>
    navigation.navigate('RenameOrCreateFolder', {
      palette: new Palette(),
      isCreating: true,
      // The failure is caught here, so the folder page gets a promise that does not reject for it.
      onSubmit: (palette) => save(palette).catch(Alerts.GeneralError.show),
    });
  const finish = () => {
    keyboard.dismiss();
    // A page opened by a link may have nothing behind it. Then only the keyboard goes away.
    if (navigation.canGoBack()) navigation.goBack();
  };
  return (
    <FloatingActionBar
      noTabBar
      buttons={[
        { label: strings.products.new_folder, onPress: createFolder, secondary: true },
        { label: strings.buttons.done, onPress: finish },
      ]}
    />
  );
}
