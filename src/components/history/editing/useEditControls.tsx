import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import type { HistoryRecord } from '../sectionedByCreatedAt';
import { EditControls } from './EditControls';
import { ItemsSelector } from './ItemsSelector';

interface EditControlsInput<Item> {
  /** The loaded part of the list. */
  items: readonly Item[];
  /** How many records there are, loaded or not. Nothing until they have been counted. */
  itemCount?: number;
  /** The list goes back to its first page, so that "all" means no more than one has seen. */
  onStart: () => void;
  handleExport?: (items: Item[]) => void;
  handleDelete?: (items: Item[]) => void;
  /** The page that is shown answers the header's button. */
  isActive: boolean;
  /** While an export runs nothing can be selected, though the mode goes on. */
  isExporting: boolean;
}

/** Selects records of a history, to do something with them. Without a selection it is done with all loaded ones. */
export function useEditControls<Item extends HistoryRecord>(input: EditControlsInput<Item>) {
  const { items, itemCount, handleExport, handleDelete, isActive, isExporting } = input;
  const navigation = useNavigation();
  const isEditMode = useNavigationParam('isEditing') === true;
  const isEditing = isEditMode && isActive && !isExporting;
  const [selectedUUIDs, setSelectedUUIDs] = useState<readonly string[]>([]);
  const [isAllSelected, setAllSelected] = useState(false);

  const [wasEditMode, setWasEditMode] = useState(isEditMode);
  if (isEditMode !== wasEditMode) {
    setWasEditMode(isEditMode);
    setSelectedUUIDs([]);
    setAllSelected(false);
  }

  useEffect(() => {
    if (isActive)
      navigation.setParams({
        handleToggleEditMode: (current: unknown) => navigation.setParams({ isEditing: !current }),
      });
  }, [navigation, isActive]);

  const onStart = useEffectEvent(input.onStart);
  useEffect(() => {
    if (isEditMode && isActive) onStart();
  }, [isEditMode, isActive]);

  const onToggleSelected = (uuid: string) =>
    setSelectedUUIDs((selected) =>
      selected.includes(uuid) ? selected.filter((other) => other !== uuid) : [...selected, uuid],
    );

  function selectAll(isOn: boolean) {
    const loaded = new Set(items.map((item) => item.uuid));
    setAllSelected(isOn);
    setSelectedUUIDs((selected) =>
      isOn ? [...new Set([...selected, ...loaded])] : selected.filter((uuid) => !loaded.has(uuid)),
    );
  }

  const selected = new Set(selectedUUIDs);
  const selectedItems = items.filter(({ uuid }) => selected.has(uuid));
  const hasSelection = selectedUUIDs.length > 0;
  const affectedItems = hasSelection ? selectedItems : [...items];
  const bind = (act?: (items: Item[]) => void) => act && (() => act(affectedItems));

  return {
    isEditing,
    selectedUUIDs,
    onToggleSelected,
    itemsSelector: isEditing && items.length > 0 && (
      <ItemsSelector isAllSelected={isAllSelected} onChange={selectAll} />
    ),
    editControls: isEditing && affectedItems.length > 0 && (
      <EditControls
        selectedItemCount={selectedItems.length}
        affected={!hasSelection && items.length === itemCount ? 'all' : affectedItems.length}
        handleExport={bind(handleExport)}
        handleDelete={bind(handleDelete)}
      />
    ),
  };
}
