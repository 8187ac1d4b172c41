import { useRef, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { verticalScale } from '@/theme/scaling';
import { ActionListWrapper } from '@/ui/actionMenu/ActionListWrapper';
import type { ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { usePaletteActions } from '../actions/usePaletteActions';
import { PaletteShareActionsMenu } from '../share/PaletteShareActionsMenu';
import { PaletteListGridCell } from './PaletteListGridCell';

interface PalettesListProps {
  palettes: Palette[];
  isRefreshing: boolean;
  refresh: () => void;
}

interface ChosenPalette {
  palette: Palette;
  /** The first of its colours. */
  paletteItems: PaletteItem[];
}

/** Folders, each with a menu of its own. */
export function PalettesList({ palettes, isRefreshing, refresh }: PalettesListProps) {
  const [chosen, setChosen] = useState<ChosenPalette>();
  const toggleMenu = useRef<() => void>(null);
  const shareMenu = useRef<ShareActionsHandle>(null);
  const actions = usePaletteActions({
    palette: chosen?.palette,
    handleShare: chosen?.paletteItems.length === 0 ? undefined : () => shareMenu.current?.showShareActions(),
  });

  function showActions(shown: ChosenPalette) {
    setChosen(shown);
    toggleMenu.current?.();
  }

  return (
    <>
      <FlatList
        data={palettes}
        keyExtractor={({ uuid }) => uuid}
        renderItem={({ item, index }) => (
          <PaletteListGridCell
            palette={item}
            isLastItem={index === palettes.length - 1}
            onShowActions={showActions}
          />
        )}
        windowSize={5}
        refreshing={isRefreshing}
        onRefresh={refresh}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
      />
      <ActionListWrapper
        skipNavParam
        displayStyle="menu"
        actions={actions}
        analyticsID="PaletteList-QuickActions"
        toggleMenuRef={toggleMenu}
      />
      {chosen && <PaletteShareActionsMenu ref={shareMenu} {...chosen} />}
    </>
  );
}

// The button for a new folder lies over the end of the list.
const styles = StyleSheet.create({ list: { paddingBottom: verticalScale(100) } });
