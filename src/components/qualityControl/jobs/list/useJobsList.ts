import { useEffect, useEffectEvent } from 'react';
import { DataStore } from '@/datastore/DataStore';
import type { QCJob } from '@/qc/records/QCJob';
import type { MiniMapPart } from '../../kit/QCJobMiniMap';
import { setQCJobs } from '../../recordHandoff';
import { useQCData } from '../../useQCData';
import { readMiniMaps } from '../readMiniMaps';

export interface ListedJob {
  job: QCJob;
  parts: readonly MiniMapPart[];
}

const mostJobs = 500;
/** A single character would find nearly everything. */
const shortestFilter = 2;

async function readJobs(filter: string): Promise<ListedJob[]> {
  const nameLike = filter.length < shortestFilter ? undefined : filter;
  const jobs = await DataStore.qcStore.fetchJobs({ take: mostJobs, nameLike });
  setQCJobs(jobs);
  const miniMaps = await readMiniMaps(jobs);
  return jobs.map((job) => ({ job, parts: miniMaps.get(job.uuid) ?? [] }));
}

/** The jobs whose names hold the text, newest first. */
export function useJobsList(filter: string) {
  const { data: jobs, reload } = useQCData(() => readJobs(filter));
  const search = useEffectEvent(reload);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another text finds others
  useEffect(() => {
    void search();
  }, [filter]);
  return jobs;
}
