import type { RunStepStats } from '../judging/RunStepStats';
import type { QCJobStepSettings } from '../settings/QCJobStepSettings';

/** A part without its standard, which is a hundred times as large. Never saved. */
export interface PartOutline {
  uuid: string;
  jobUUID: string;
  owner: string;
  name: string;
  notes: string;
  sortOrder: number;
  locallyCreatedAt: number;
  locallyUpdatedAt: number;
  updatedAt?: string;
  hasColorStandardDefinition: boolean;
  settings: QCJobStepSettings;
  cachedStandardHex: string | null;
  cachedHexIlluminant: string | null;
  cachedHexObserver: string | null;
  cachedHexBatch: string | null;
}

/** The samples of a part in a run without their scans. Never saved. */
export interface RunStepOutline {
  uuid: string;
  jobUUID: string;
  jobRunUUID: string;
  jobStepUUID: string;
  owner: string;
  sortOrder: number;
  /** As it was set; the samples of a finished run follow that. */
  isDeleted: number;
  locallyCreatedAt: number;
  locallyUpdatedAt: number;
  locallyCompletedAt?: number;
  updatedAt?: string;
  settings: QCJobStepSettings;
  filledSlots: number;
  hasAllScans: boolean;
  /** Stored results that still hold. `judgeRunSteps` works out those that a complete one lacks. */
  stats?: RunStepStats;
}
