import type { MeasuredColor } from '@/color/MeasuredColor';
import type { DeviceType } from '@/color-science/instrumentCatalog';
import { ModelDetector } from '@/color-science/ModelDetector';

const isNumber = (text: string) => !Number.isNaN(Number.parseFloat(text));

/** What instruments of one type have measured. The first generation also wrote batches without a number. */
export const measuredColorsOf = (type: DeviceType, colors: readonly MeasuredColor[]): MeasuredColor[] =>
  colors.filter(
    ({ batch, model }) =>
      type.batches.includes(batch) &&
      (type.models.some(({ id }) => Number(id) === Number(model)) ||
        (!isNumber(batch) && ModelDetector.isColorZephor1(model))),
  );
