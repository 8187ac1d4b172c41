import { ModelDetector } from '@/color-science/ModelDetector';
import { toText } from '@/lib/json';

/** The id of an instrument model, also when JSON has made a number of it: 17 is "17.0". */
export function readModel(json: unknown): string | undefined {
  const model = toText(json);
  return model && ModelDetector.modelId(model);
}
