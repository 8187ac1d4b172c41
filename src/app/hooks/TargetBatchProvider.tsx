import type { PropsWithChildren } from 'react';
import { appEnvironment } from '../environment';
import { useRootState } from './useRootState';
import { TargetBatchContext } from './useTargetBatch';

/** Works the target batch out once for the whole app. */
export function TargetBatchProvider({ children }: PropsWithChildren) {
  const targetBatch = useRootState(appEnvironment().measurementModes.deduceTargetBatch);
  return <TargetBatchContext value={targetBatch}>{children}</TargetBatchContext>;
}
