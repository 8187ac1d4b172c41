import { createContext, useContext } from 'react';

/** Null when there is no target batch; undefined outside its provider. */
export const TargetBatchContext = createContext<string | null | undefined>(undefined);

/** The instrument batch in which colours are evaluated. */
export const useTargetBatch = (): string | null => {
  const targetBatch = useContext(TargetBatchContext);
  if (targetBatch === undefined) {
    throw new Error('useTargetBatchContext must be used within a TargetBatchProvider');
  }
  return targetBatch;
};
