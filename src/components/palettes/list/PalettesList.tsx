/*
 * Lists the folders and keeps a single menu for all of them beside the list. A cell reports its
 * folder and items through `onShowActions`, which stores them as `chosen`; that mounts the menu,
 * and an effect then opens it through a ref.
 */
import { useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import type { Palette } from '@/datastore/records/Palette';
import { verticalScale } from '@/theme/scaling';
import { PaletteMenu } from '../actions/PaletteMenu';
import type { SharedPalette } from '../share/usePaletteSharing';
import { PaletteListGridCell } from './PaletteListGridCell';

interface PalettesListProps {
  palettes: Palette[];
  isRefreshing: boolean;
  refresh: () => void;
}

/** Folders, each with a menu of its own. */
export function PalettesList({ palettes, isRefreshing, refresh }: PalettesListProps) {
  // Each press on a cell's menu button delivers a new object. Choosing the same folder twice
  // therefore still changes the state and runs the effect below.
  const [chosen, setChosen] = useState<SharedPalette>();
  const toggleMenu = useRef<() => void>(null);
  // Calling the toggle directly on a press would be too early, since the menu for that folder may
  // not be mounted. A parent's effects run after its children's, so by now PaletteMenu has had its
  // chance to fill the ref.
  useEffect(() => {
    if (chosen) toggleMenu.current?.();
  }, [chosen]);

  return (
    <>
      <FlatList
        data={palettes}
        keyExtractor={({ uuid }) => uuid}
        renderItem={({ item, index }) => (
          <PaletteListGridCell
            palette={item}
            isLastItem={index === palettes.length - 1}
            onShowActions={setChosen}
          />
        )}
        windowSize={5}
        refreshing={isRefreshing}
        onRefresh={refresh}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
      />
      {chosen && (
        <PaletteMenu
          // An order that was begun for one folder isn't another's.
          key={chosen.palette.uuid}
          {...chosen}
          skipNavParam
          analyticsID="PaletteList-QuickActions"
          toggleMenuRef={toggleMenu}
        />
      )}
    </>
  );
}

// The button for a new folder lies over the end of the list.
const styles = StyleSheet.create({ list: { paddingBottom: verticalScale(100) } });
