/*
 * Lets the user edit a colour's name and notes, choose one folder from a list and save into it.
 * The hook for the actions holds the texts and does the saving, while this page holds only the
 * choice of the folder. A tap in the list therefore writes nothing: the folder reaches saveItem
 * when the save button is pressed. Folders come from the datastore, including one that is created
 * here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Alerts } from '@/app/alerts/Alerts';
import { usePalettes } from '@/datastore/hooks/usePalettes';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { SecondarySolidButton } from '@/ui/buttons/SecondarySolidButton';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { EditableTitleAndNotes } from '@/ui/inputs/EditableTitleAndNotes';
import { LoadMoreFlatList } from '@/ui/lists/LoadMoreFlatList';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { generatePalette } from '../generatePalette';
import { MiniPaletteListGridCell } from '../MiniPaletteListGridCell';
import { allPalettes } from '../palettesNamed';
import { PaletteItemSavePreview } from './PaletteItemSavePreview';
import { useSaveToPaletteActions } from './useSaveToPaletteActions';

/** Saves a colour under a name of its own into one folder. */
export function SaveToExistingPalette() {
  // Its paletteItem can be missing, in which case the preview card is left out and saveItem
  // returns without writing.
  const item = useSaveToPaletteActions();
  const list = usePalettes({ pageSize: allPalettes });
  // The place in the list: a folder that is created takes the first one.
  const [selectedIndex, selectIndex] = useState(0);
  // Undefined while the list is empty or shorter than the index. The save button is disabled then,
  // and the saving card has no name to show.
  const selected = list.palettes[selectedIndex];
  // Only inserts a folder with a preset name. The colour is not saved until the save button is
  // pressed.
  const createFolder = () => void generatePalette().catch(Alerts.GeneralError.show);

  // The list gets selectedIndex as extraData because a FlatList does not redraw its rows when only
  // something outside its data changes; the bullet would stay at the old folder. The rows use
  // handleSave to select, and get no onPress or handleShowDetail, so the heart is the part to
  // press and the name is no link. The text fields' own handleSave is empty because their texts go
  // to the hook and are stored by the save button.
  return (
    <OuterWrapper withHeaderInset>
      {item.paletteItem && <PaletteItemSavePreview paletteItem={item.paletteItem} />}
      {item.isSaving && <SavingCard paletteName={selected?.name} />}
      <LoadMoreFlatList
        data={list.palettes}
        keyExtractor={({ uuid }) => uuid}
        loadMore={list.loadMorePalettes}
        refreshing={list.isRefreshingPalettes}
        onRefresh={list.refreshPalettes}
        keyboardShouldPersistTaps="handled"
        extraData={selectedIndex}
        ListHeaderComponent={
          <View style={styles.texts}>
            <EditableTitleAndNotes
              title={item.itemTitle}
              notes={item.itemNotes}
              onTitleUpdated={item.updateItemTitle}
              onNotesUpdated={item.updateItemNotes}
              saveButtonTitle={strings.buttons.ok}
              handleSave={() => {}}
            />
          </View>
        }
        renderItem={({ item: palette, index }) => (
          <MiniPaletteListGridCell
            palette={palette}
            isSelected={index === selectedIndex}
            handleSave={() => selectIndex(index)}
          />
        )}
      />
      <View style={styles.buttons}>
        <SecondarySolidButton onPress={createFolder} style={styles.button}>
          {strings.products.createNewPalette}
        </SecondarySolidButton>
        <SolidButton
          disabled={!selected || item.isSaving}
          onPress={() => selected && void item.saveItem(selected)}
          style={[styles.button, !selected && styles.unavailable]}
        >
          {strings.buttons.save}
        </SolidButton>
      </View>
    </OuterWrapper>
  );
}

/**
 * Stands above the list while a save runs. Without a folder name, only the spinner is shown.
 */
function SavingCard({ paletteName }: { paletteName?: string }) {
  const { background, content } = themeProvider.colors.card;
  return (
    <View style={[styles.saving, { backgroundColor: background }]}>
      <ActivityIndicator color={content} />
      {paletteName && (
        <Text medium color={content}>
          {strings.palettes.saving_to({ palette_name: paletteName })}
        </Text>
      )}
    </View>
  );
}

/**
 * The two buttons share the width equally. The save button is dimmed only when there is no folder
 * to save into; during a save it is disabled at full strength.
 */
const styles = StyleSheet.create({
  texts: { paddingHorizontal: scale(12), paddingBottom: verticalScale(12) },
  buttons: { flexDirection: 'row', gap: scale(12), padding: scale(12), paddingBottom: verticalScale(24) },
  button: { flex: 1 },
  unavailable: { opacity: 0.4 },
  saving: { flexDirection: 'row', alignItems: 'center', gap: scale(12), padding: scale(12) },
});
