import { isListedDeveloper } from '@/account/developerAccess';
import { PAINT_AND_COATINGS_PACKAGE_ID } from '@/account/packageChoice';

interface PaintBrowseConditions {
  /** The edition's own switch. */
  enabled?: boolean;
  isColorZephor: boolean;
  email?: string | null;
  developerOptionsEnabled?: boolean;
  colorFamilyBrowsingEnabled?: boolean;
  packageId?: number | string | null;
  /** Whether a colour is being matched. */
  hasColorSearch?: boolean;
  textSearch?: string | null;
}

/** Whether paints may be browsed by family: developers of one edition try it with the library made for it. */
export const isPaintBrowseEnabled = ({
  enabled,
  isColorZephor,
  email,
  developerOptionsEnabled,
  colorFamilyBrowsingEnabled,
  packageId,
  hasColorSearch = false,
  textSearch,
}: PaintBrowseConditions): boolean =>
  enabled === true &&
  isListedDeveloper(email ?? undefined) &&
  developerOptionsEnabled === true &&
  colorFamilyBrowsingEnabled === true &&
  isColorZephor &&
  String(packageId) === String(PAINT_AND_COATINGS_PACKAGE_ID) &&
  !hasColorSearch &&
  !textSearch?.trim();
