import { isRecord } from '@/lib/json';

/** What the user and the app attach to a reading; any further key is kept as it is. */
export interface ExtraData {
  client_name?: string | null;
  job_name?: string | null;
  project_name?: string | null;
  substrate?: string | null;
  /** Formulation signature; an online formulation replaces it by `sigv1`. */
  sig?: unknown;
  sigv1?: unknown;
  color_name?: string | null;
  notes?: string | null;
  scan_uuid?: string | null;
  top_match?: unknown;
  [key: string]: unknown;
}

const isExtraData = (json: unknown): json is ExtraData => isRecord(json);

export const readExtraData = (json: unknown): ExtraData => ({
  client_name: null,
  job_name: null,
  project_name: null,
  substrate: null,
  sig: null,
  ...(isExtraData(json) ? json : {}),
});
