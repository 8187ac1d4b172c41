import { useEffect, useEffectEvent } from 'react';
import { groupBy } from '@/lib/groupBy';
import type { PartOutline } from '@/qc/records/outlines';
import type { QCJob } from '@/qc/records/QCJob';
import { QCData } from '@/qc/store/QCData';
import { setQCJobs } from '../../recordHandoff';
import { useQCData } from '../../useQCData';

export interface ListedJob {
  job: QCJob;
  /** As it reads today. */
  date: string;
  parts: readonly PartOutline[];
  /** Not all of it has come down yet. */
  isOnItsWay: boolean;
}

const mostJobs = 500;
/** A single character would find nearly everything. */
const shortestFilter = 2;

async function readJobs(filter: string): Promise<ListedJob[]> {
  const nameLike = filter.length < shortestFilter ? undefined : filter;
  const { qcStore } = QCData;
  const jobs = await qcStore.fetchJobs({ take: mostJobs, nameLike });
  const onTheirWay = await qcStore.fetchJobsOnTheirWay();
  setQCJobs(jobs.filter(({ uuid }) => !onTheirWay.has(uuid)));
  const parts = await qcStore.fetchPartOutlines({ jobUUIDs: jobs.map(({ uuid }) => uuid) });
  const partsOf = groupBy(parts, ({ jobUUID }) => jobUUID);
  return jobs.map((job) => ({
    job,
    date: job.shortCreatedAt.trim(),
    parts: partsOf.get(job.uuid) ?? [],
    isOnItsWay: onTheirWay.has(job.uuid),
  }));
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
