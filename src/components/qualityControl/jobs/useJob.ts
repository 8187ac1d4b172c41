import { QCData } from '@/qc/store/QCData';
import { inTurn } from '../inTurn';
import { getQCJob } from '../recordHandoff';
import { useQCData } from '../useQCData';

/** The job of a page. The page before has usually left it, so that it can be drawn at once. */
export const useJob = (jobUUID: string) =>
  useQCData(() => inTurn(() => QCData.qcStore.fetchJob(jobUUID)), getQCJob(jobUUID));
