import { useRootState } from '@/app/hooks/useRootState';

/** The selected notation, and the one that is shown while the user is still choosing. */
export const useOrvikSelection = () => ({
  selected: useRootState((state) => state.selectedColorNotation.selectedColorNotation),
  preview: useRootState((state) => state.selectedColorNotation.selectedPreviewColorNotation),
});
