/*
 * Edits the name and notes of a folder, whether new or already stored. The typed texts live here,
 * while DetailsPage first calls isComplete, then save, and closes when save has finished.
 */
import { useState } from 'react';
import { AlertManager } from '@/app/alerts/AlertManager';
import type { Palette } from '@/datastore/records/Palette';
import { strings } from '@/i18n/strings';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { DetailsPage } from './DetailsPage';
import { SavedFolderDetailsForm } from './SavedFolderDetailsForm';
import { savePaletteDetails } from './savePaletteDetails';

export function EditPaletteDetails({ palette }: { palette: Palette }) {
  // Without the parameter the folder counts as stored, so it is changed and not inserted.
  const isNew = useNavigationParam<boolean>('isCreating') ?? false;
  const onSubmit = useNavigationParam<(palette: Palette) => unknown>('onSubmit');
  const [name, setName] = useState(palette.name);
  const [notes, setNotes] = useState(palette.notes);

  async function save() {
    const saved = await savePaletteDetails(palette, { name, notes, isNew });
    // Runs after storing and before the page closes; its result isn't awaited.
    onSubmit?.(saved);
  }
  function isComplete() {
    // A name of nothing but spaces is refused like an empty one.
    if (name.trim()) return true;
    AlertManager.showAlert(strings.common.name_required_heading, strings.common.name_required_desc);
    return false;
  }
  return (
    <DetailsPage save={save} isComplete={isComplete}>
      <SavedFolderDetailsForm
        name={name}
        setName={setName}
        notes={notes}
        setNotes={setNotes}
        autoFocusName={isNew}
      />
    </DetailsPage>
  );
}
