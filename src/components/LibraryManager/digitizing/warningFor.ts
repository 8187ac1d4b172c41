import type { ColorReading } from '@/color/ColorReading';
import { ColorDelta } from '@/color-science/ColorDelta';
import { largestDifference } from '@/datastore/library/colorSteps';
import { strings } from '@/i18n/strings';
import type { ScanTarget } from '../products/OpenLibrary';

interface Warning {
  message: string;
  /** The text of the button that keeps the reading; English in every language. */
  confirmation: string;
}

/** What speaks against a reading: it differs from earlier ones, or would replace one of the same instrument. */
export function warningFor(
  { product, detail }: ScanTarget,
  reading: ColorReading,
  model: string,
): Warning | undefined {
  const lab = reading.labColor('D50', 'TWO_DEGREE');
  const isFar = detail.measured_colors.some(
    (color) => ColorDelta.cie2000Lab(lab, color.labColor('D50', 'TWO_DEGREE')) > largestDifference,
  );
  if (isFar) {
    return {
      message: strings.library_manager.invalid_measurement_warning_message({
        product_name: product.name(),
      }),
      confirmation: 'Yes (Use Measurement)',
    };
  }
  return detail.findMeasurementForDeviceModel(model)
    ? {
        message: strings.library_manager.measurement_exists_warning_message,
        confirmation: 'Yes (Overwrite)',
      }
    : undefined;
}
