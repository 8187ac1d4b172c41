/*
 * Shows a single save button while there are unsaved changes and the usual buttons otherwise, so
 * the two are not on screen together. The parent decides through hasChanges which of them it is.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import { FloatingRow } from '@/components/productDetail/pelmont/FloatingRow';
import { PelmontFloatingButtons } from '@/components/productDetail/pelmont/PelmontFloatingButtons';
import type { ItemDetails } from '@/datastore/records/itemDetails';
import { strings } from '@/i18n/strings';
import { SecondarySolidButton } from '@/ui/buttons/SecondarySolidButton';

interface FloatingButtonsProps {
  wrapper: ColorWrapper;
  details: ItemDetails;
  hasChanges: boolean;
  /**
   * Returns nothing, so the caller reports a failure itself; the button stays while hasChanges is
   * true.
   */
  handleSave: () => void;
}

/** First what the user has written is saved, then the color goes on. */
export const FloatingButtons = ({ wrapper, details, hasChanges, handleSave }: FloatingButtonsProps) =>
  hasChanges ? (
    <FloatingRow>
      <SecondarySolidButton onPress={handleSave} style={{ flex: 1 }}>
        {strings.buttons.save_changes}
      </SecondarySolidButton>
    </FloatingRow>
  ) : (
    <PelmontFloatingButtons wrapper={wrapper} details={details} eventName="ExactMatch-Save" />
  );
