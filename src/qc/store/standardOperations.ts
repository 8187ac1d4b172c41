import type { Illuminant, Observer } from '@/color-science/conditions';
import type { InstrumentFamily } from '@/color-science/instrumentCatalog';
import { prepUpdateStatement } from '@/datastore/codec/statements';
import { QCTable } from '@/datastore/qcTables/QCTable';
import { familySupportsGloss } from '../instruments/InstrumentFamily';
import {
  resolveJobInstrumentFamily,
  scanSupportsJobMode,
  standardBatchForStep,
  standardScansFromSteps,
} from '../instruments/jobInstrument';
import type { PartOutline } from '../records/outlines';
import type { QCJob } from '../records/QCJob';
import type { QCJobStep } from '../records/QCJobStep';
import { resolveEntryConditions } from '../settings/conditions';
import { settingsWhenStandardLacksGloss, settingsWithoutGloss } from '../settings/gloss';
import type { jobOperations } from './jobOperations';
import type { partOperations } from './partOperations';
import type { QCAccess } from './QCAccess';
import type { runOperations } from './runOperations';
import type { runStepOperations } from './runStepOperations';
import { storedHex, storedStandardHex } from './storedHex';

type Records = ReturnType<typeof jobOperations> &
  ReturnType<typeof partOperations> &
  ReturnType<typeof runOperations> &
  ReturnType<typeof runStepOperations>;

/** What follows from the colour standards of a job: its instrument, what can be judged, how lists show its parts. */
export function standardOperations(access: QCAccess, records: Records) {
  async function storeFamily(uuid: string, scans: Parameters<typeof resolveJobInstrumentFamily>[0]) {
    const instrumentFamily = resolveJobInstrumentFamily(scans);
    if (!instrumentFamily) return undefined;
    await records.updateJobInstrumentFamily({ uuid, instrumentFamily, familyInferred: true });
    return instrumentFamily;
  }

  /** The first scanned standard tells the instrument of its job, and the mode in which all parts are to be measured. */
  async function ensureJobInstrument({ jobUUID, colorStandardScans, settings }: QCJobStep) {
    const job = colorStandardScans?.length ? await records.fetchJob(jobUUID) : undefined;
    if (!job || job.instrumentFamily || !colorStandardScans) return;
    await storeFamily(jobUUID, { standardScans: colorStandardScans });
    const { measurementMode } = settings;
    const hasMode = colorStandardScans.every((scan) => scanSupportsJobMode(scan, { measurementMode }));
    // Colleagues are to judge in it, too.
    if (!job.measurementMode && measurementMode && hasMode)
      await access.update(QCTable.jobs, jobUUID, { measurementMode });
  }

  /** Answers the part as it is stored now, without limits that its new standard can't be held against. */
  async function updateStandard({ jobStep }: { jobStep: QCJobStep }): Promise<QCJobStep | undefined> {
    const { uuid, colorStandardType, _colorStandardJSON: colorStandardJSON } = jobStep;
    const noHex = {
      cachedStandardHex: null,
      cachedHexIlluminant: null,
      cachedHexObserver: null,
      cachedHexBatch: null,
    };
    const isStored = await access.update(QCTable.jobSteps, uuid, {
      colorStandardType,
      colorStandardJSON,
      ...noHex,
    });
    if (!isStored) return undefined;
    await ensureJobInstrument(jobStep);
    const settings = settingsWhenStandardLacksGloss(jobStep);
    if (!settings) return jobStep;
    const judgeable = jobStep.with({ settings });
    await records.updateJobStepSettings({ jobStep: judgeable });
    return judgeable;
  }

  return {
    updateJobStepScans: updateStandard,
    updateJobStepProduct: updateStandard,

    /** Finds the instrument of a job that doesn't name it, by its standards or else its newest samples. */
    async selfHealJobInstrumentFamily({
      job,
      steps,
    }: {
      job: QCJob;
      steps?: readonly QCJobStep[];
    }): Promise<InstrumentFamily | undefined> {
      if (job.instrumentFamily) return undefined;
      const parts = steps ?? (await records.fetchJobSteps({ jobUUID: job.uuid }));
      const known = await storeFamily(job.uuid, { standardScans: standardScansFromSteps(parts) });
      const run = known ? undefined : await records.fetchLatestJobRun(job.uuid);
      if (!run) return known;
      const samples = await records.fetchJobRunSteps({ jobRunUUID: run.uuid });
      const runScans = samples.flatMap(({ colorSampleScans }) =>
        colorSampleScans.filter((scan) => scan !== null),
      );
      return storeFamily(job.uuid, { runScans });
    },

    /** Answers whether a part has lost limits that the instrument can't measure. */
    async stripGlossFromNonGlossJob({
      family,
      steps,
    }: {
      family?: string | null;
      steps: readonly QCJobStep[];
    }): Promise<boolean> {
      if (!family || familySupportsGloss(family)) return false;
      let isChanged = false;
      for (const jobStep of steps) {
        const settings = settingsWithoutGloss(jobStep.settings);
        if (!settings) continue;
        await records.updateJobStepSettings({ jobStep: jobStep.with({ settings }) });
        isChanged = true;
      }
      return isChanged;
    },

    /**
     * The colours in which lists show the parts of a job, each under its own conditions. Only parts whose stored colour
     * is for others are read whole. Null for a part without a standard.
     */
    async fetchStandardHexes(
      parts: readonly PartOutline[],
      job?: Pick<QCJob, 'measurementMode'>,
    ): Promise<Map<string, string | null>> {
      const hexes = new Map<string, string | null>();
      for (const outline of parts) {
        const { uuid, settings } = outline;
        const { illuminant, observer } = resolveEntryConditions(settings, settings);
        const known = storedStandardHex(outline, job);
        const part =
          known || !outline.hasColorStandardDefinition ? undefined : await records.fetchJobStep(uuid);
        const hex = part && getCachedStandardHex(part, illuminant, observer, standardBatchForStep(part, job));
        hexes.set(uuid, known || hex || null);
      }
      return hexes;
    },

    getCachedStandardHex,

    /** Has the colours of a job's standards worked out anew. */
    forgetStandardHexes: (jobUUID: string) =>
      access.write([`UPDATE ${QCTable.jobSteps} SET cachedStandardHex = NULL WHERE jobUUID = ?`, [jobUUID]]),
  };

  function getCachedStandardHex(
    part: QCJobStep,
    illuminant: Illuminant,
    observer: Observer,
    batch: string | null = null,
  ): string | null {
    const known = storedHex(part, { illuminant, observer }, batch);
    if (known) return known;
    const hex = part.colorStandardHex(illuminant, observer, batch);
    if (!hex) return null;
    const cache = {
      cachedStandardHex: hex,
      cachedHexIlluminant: illuminant,
      cachedHexObserver: observer,
      cachedHexBatch: batch,
    };
    // Only a memory: nothing else of the part changes with it.
    Object.assign(part, cache);
    const [update, values] = prepUpdateStatement(QCTable.jobSteps, part.uuid, cache);
    // Another standard may have come meanwhile.
    void access.write([`${update} AND colorStandardJSON = ?`, [...values, part._colorStandardJSON]]);
    return hex;
  }
}
