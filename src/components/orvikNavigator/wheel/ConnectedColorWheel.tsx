/*
 * Reads the filter, the notations and the selection from the store and hands them to the wheel.
 * What the wheel reports is dispatched, and reaches it again as new props.
 */
import { useRootState } from '@/app/hooks/useRootState';
import {
  clearSelectedPreviewColorNotation,
  setSelectedColorNotation,
  setSelectedPreviewColorNotation,
} from '@/app/state/slices/selectedColorNotation';
import { store } from '@/app/state/store';
import { getVisibleNotations } from '../notations/getVisibleNotations';
import { useOrvikSelection } from '../useOrvikSelection';
import { ColorWheelComponent } from './ColorWheelComponent';

/** The wheel over the notations and the selection of the central store. */
export function ConnectedColorWheel() {
  const filter = useRootState((state) => state.visibilityFilter);
  const notations = useRootState((state) => state.selectedCollection.notations);
  // Without a selection the first notation stands in, taken before the filter and not written to
  // the store. An empty collection then leaves nothing to draw.
  const { selected = notations[0], preview } = useOrvikSelection();
  const visible = getVisibleNotations(filter, notations);
  if (!selected) return null;
  const clearPreview = () => store.dispatch(clearSelectedPreviewColorNotation());
  return (
    <ColorWheelComponent
      colorNotations={visible}
      selectedColorNotation={selected}
      selectedPreviewColorNotation={preview}
      onSelectColorNotation={(notation) => store.dispatch(setSelectedColorNotation(notation))}
      onSelectPreviewColorNotation={(notation) => {
        // Previewing the selected notation itself, compared by identity, ends the preview instead
        // of storing a second reference to it.
        if (notation === selected) clearPreview();
        else store.dispatch(setSelectedPreviewColorNotation(notation));
      }}
      onClearPreviewColorNotation={clearPreview}
    />
  );
}
