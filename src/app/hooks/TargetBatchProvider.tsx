import type { PropsWithChildren } from 'react';
import { appEnvironment } from '../environment';
import {
  useBatchRestriction,
  useLastConnectedBatch,
  useLastConnectedDevice,
  useMeasurementMode,
} from './storeHooks';
import { TargetBatchContext } from './useTargetBatch';

/** Works the target batch out once for the whole app, and only when something it depends on has changed. */
export function TargetBatchProvider({ children }: PropsWithChildren) {
  const batchRestriction = useBatchRestriction();
  const lastConnectedBatch = useLastConnectedBatch();
  const lastConnectedDevice = useLastConnectedDevice();
  const measurement_mode = useMeasurementMode();
  const targetBatch = appEnvironment().measurementModes.deduceTargetBatch({
    batchRestriction,
    lastConnectedBatch,
    lastConnectedDevice,
    measurement_mode,
  });
  return <TargetBatchContext value={targetBatch ?? null}>{children}</TargetBatchContext>;
}
