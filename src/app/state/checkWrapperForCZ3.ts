import type { ColorWrapper } from '@/color/ColorWrapper';
import { ModelDetector } from '@/color-science/ModelDetector';
import { toRecord } from '@/lib/json';
import { storeActions } from './storeActions';

/** Remembers that the user has a Color Zephor 3 when the colour was measured with one. */
export function checkWrapperForCZ3(wrapper: ColorWrapper): void {
  const models = [toRecord(wrapper.product).model, wrapper.selectedColor()?.model];
  if (models.some(ModelDetector.isColorZephor3)) storeActions.setHasConnectedToCZ3(true);
}
