import { AlertManager } from '@/app/alerts/AlertManager';
import type { InstrumentFamily } from '@/color-science/instrumentCatalog';
import { strings } from '@/i18n/strings';
import { familyLabel } from '@/qc/instruments/InstrumentFamily';

/** Says why a colour can't be the standard. `captured`: what it was measured with, where that is known. */
export function showStandardIncompatibleAlert(
  family?: InstrumentFamily,
  captured?: InstrumentFamily | null,
): void {
  const { standard_incompatible_title, standard_incompatible_body, standard_incompatible_family_body } =
    strings.quality_control;
  const job = familyLabel(family);
  AlertManager.showAlert(
    standard_incompatible_title,
    captured
      ? standard_incompatible_family_body({ captured: familyLabel(captured), job })
      : standard_incompatible_body({ family: job }),
  );
}
