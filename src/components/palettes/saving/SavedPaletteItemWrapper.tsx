/*
 * Connects one folder row to the datastore: it adds the colour, removes it after a confirmation,
 * and opens the folder. Both writes go through one helper that runs them one at a time, has the
 * list read again which folders hold the colour, and reports a failure. The row itself keeps no
 * copy of that answer and shows what `exists` says.
 */
import { useNavigation } from '@react-navigation/native';
import { Alerts } from '@/app/alerts/Alerts';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { strings } from '@/i18n/strings';
import { announce } from '@/platform/announce';
import { MiniPaletteListGridCell } from './MiniPaletteListGridCell';
import { deleteProductsFromPaletteByCode } from './savedCopies';
import { type TypedNotes, useSavedNotes } from './useSavedNotes';

interface SavedPaletteItemWrapperProps {
  palette: Palette;
  /**
   * While it is missing, neither the row nor the heart can be pressed, but the folder can still be
   * opened.
   */
  paletteItem?: PaletteItem;
  /** Whether the folder holds the colour. */
  exists: boolean;
  typedNotes: TypedNotes;
  save: (palette: Palette) => Promise<void>;
  /** Reads `exists` again. */
  onChanged: () => Promise<void>;
}

/** A folder into which a colour can be put. The heart takes it out again. */
export function SavedPaletteItemWrapper(props: SavedPaletteItemWrapperProps) {
  const { palette, paletteItem, exists, save, onChanged } = props;
  const navigation = useNavigation();
  const { isBusy, oneAtATime } = useOneAtATime();
  // Only a folder that holds the colour passes the item on; for the others the hook gets
  // undefined.
  const notes = useSavedNotes(exists ? paletteItem : undefined, palette.uuid, props.typedNotes);

  // The second read is part of the guarded work, so the row stays busy until it is done. A failure
  // in either step ends in the same alert.
  const change = (write: () => Promise<void>) =>
    oneAtATime(async () => {
      try {
        await write();
        await onChanged();
      } catch {
        Alerts.GeneralError.show();
      }
    });

  // Spoken only after the save has succeeded, since a failure skips the line.
  const add = () =>
    void change(async () => {
      await save(palette);
      announce(strings.buttons.saved);
    });
  // Nothing is deleted until the alert calls handleDelete.
  const askToRemove = (item: PaletteItem) =>
    Alerts.ConfirmDeleteSingle.show({
      handleDelete: () => void change(() => deleteProductsFromPaletteByCode({ paletteItem: item, palette })),
    });

  // A tap on the row can only add, so it does nothing once the folder holds the colour. Removing
  // takes the heart.
  return (
    <MiniPaletteListGridCell
      palette={palette}
      itemAlreadyExists={exists}
      isBusy={isBusy}
      notes={notes}
      onPress={paletteItem && !exists ? add : undefined}
      handleSave={paletteItem && (exists ? () => askToRemove(paletteItem) : add)}
      handleShowDetail={() =>
        navigation.navigate('SinglePaletteScreen', { screen: 'SinglePalette', params: { palette } })
      }
    />
  );
}
