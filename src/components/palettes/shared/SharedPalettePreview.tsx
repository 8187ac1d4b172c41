/*
 * Shows a shared folder as a list in two columns, under a banner and the title with its notes.
 * SharedPalettePreview fetches the folder by the paletteID of the route and shows the placeholder
 * until it is there. The inner SharedPalette then opens items from it, and CopyBanner copies it
 * for signed-in users or offers the sign-in to others.
 */
import { useNavigation } from '@react-navigation/native';
import { FlatList, StyleSheet } from 'react-native';
import { CurrentUser } from '@/account/CurrentUser';
import { Alerts } from '@/app/alerts/Alerts';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import type { Palette } from '@/datastore/records/Palette';
import { sharedFolders } from '@/datastore/sync/appData/sharedFolders';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { openSignIn } from '@/navigation/signInOffer';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { verticalScale } from '@/theme/scaling';
import { DisclaimerBanner } from '@/ui/DisclaimerBanner';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { PaletteItemListCell } from '../folder/PaletteItemListCell';
import { TitleAndNotes } from '../folder/TitleAndNotes';
import { useOpenPaletteItem } from '../folder/useOpenPaletteItem';
import { copySharedPalette } from './copySharedPalette';
import { useSharedRecord } from './useSharedRecord';

/** A folder that somebody has shared by a link. */
export function SharedPalettePreview() {
  const id = useNavigationParam<string>('paletteID');
  const { answer, placeholder } = useSharedRecord(id, sharedFolders.fetchSharedPalette);
  return answer ? <SharedPalette palette={answer.palette} /> : placeholder;
}

/**
 * A component of its own because useOpenPaletteItem needs a palette, and a hook cannot be called
 * only after the answer has come.
 */
function SharedPalette({ palette }: { palette: Palette }) {
  const openItem = useOpenPaletteItem(palette);
  return (
    <OuterWrapper withHeaderInset>
      <FlatList
        data={palette.paletteItems}
        numColumns={2}
        keyExtractor={({ uuid }) => uuid}
        renderItem={({ item }) => <PaletteItemListCell paletteItem={item} onItemPress={openItem} />}
        ListHeaderComponent={
          <>
            <CopyBanner palette={palette} />
            <TitleAndNotes title={palette.name} notes={palette.notes} />
          </>
        }
        contentContainerStyle={styles.list}
      />
    </OuterWrapper>
  );
}

function CopyBanner({ palette }: { palette: Palette }) {
  const navigation = useNavigation();
  const { isBusy, oneAtATime } = useOneAtATime();

  // Leaving comes after the awaited copy, so a failed copy shows the alert and keeps the page open
  // for another try.
  async function copy() {
    try {
      await copySharedPalette(palette);
      goBackIfInFront(navigation);
    } catch {
      Alerts.GeneralError.show();
    }
  }

  // An anonymous user can count as authed too, so both flags are asked: only an authed user who is
  // not anonymous gets the copy button. The values are read during render.
  return CurrentUser.isAuthed && !CurrentUser.isAnonymous ? (
    <DisclaimerBanner
      disclaimerText="You are viewing a folder shared by another user. Copy this folder to your own collection for later use or to make changes."
      buttonText="Copy to saved folders"
      buttonOnPress={() => void oneAtATime(copy)}
      isBusy={isBusy}
    />
  ) : (
    <DisclaimerBanner
      disclaimerText="You are viewing a folder shared by another user. Once signed in, shared folders can be saved for later use."
      buttonText="Sign In"
      buttonOnPress={() => openSignIn()}
    />
  );
}

const styles = StyleSheet.create({ list: { paddingBottom: verticalScale(40) } });
