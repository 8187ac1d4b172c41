/*
 * Times requests to locally started services whose data is as large as after years of use.
 * `filled` starts them one time, writes the bulk of the data into the database, signs in and
 * uploads the rest; the benchmarks share that result, and the first to run waits for it. What one
 * benchmark uploads stays there for those after it. Requests sent through `ask` throw on any
 * status but 200, so a refusal can't pass for a quick answer. The counter `rounds` gives repeated
 * runs new ids, members or colors.
 */
import { mkdtemp } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import sharp from 'sharp';
import { newAccount, saveAccount } from '../../services/accounts/accounts';
import { startServices } from '../../services/startServices';
import { saveDocument } from '../../services/store/documents';
import { openDatabase } from '../../services/store/openDatabase';
import { get, post, signedIn } from '../../services/testing/client';
import { launchServices } from '../../services/testing/launchServices';
import { send } from '../../services/testing/send';
import { defaultRoom } from '../../services/walls/defaultRoom';
import type { JsonRecord } from '../../src/lib/json';
import { once } from '../../src/lib/once';

const email = 'owner@example.com';
const largeLibrary = 9002;

const numbered = <Item>(count: number, make: (index: number) => Item) =>
  Array.from({ length: count }, (_, index) => make(index));

const scan = (id: string) => ({
  _id: id,
  senseValues: numbered(12, (index) => index / 7),
  locallyCreatedAt: new Date(1.7e12 + Math.random() * 1e9).toISOString(),
});

const jobs = numbered(200, (index) => ({ _id: `job-${index}`, ownerEmail: email }));
/**
 * Spreads 2000 steps over the 200 jobs, ten for each: step 205 belongs to `job-5`. All steps of
 * one prefix share one run, and `length` sets the size of each, so 50 000 characters make 100 MB
 * in all.
 */
const runSteps = (prefix: string, length: number) =>
  numbered(2000, (index) => ({
    ...{
      _id: `${prefix}-${index}`,
      jobUUID: jobs[index % jobs.length]._id,
      jobRunUUID: `run of ${prefix}`,
      ownerEmail: email,
    },
    sampleScans: 'x'.repeat(length),
  }));

/**
 * The 50 000 colors go round these 500 folders, which puts exactly 100 into each. A benchmark
 * below checks that number, so change them together.
 */
const folders = numbered(500, (index) => `folder-${index}`);

/**
 * The colors of a large account, and what 50 colleagues have measured in 150 jobs each. It is written straight into the
 * data, as nobody may send up the work of others.
 */
async function addYearsOfWork(dataDir: string): Promise<void> {
  const database = await openDatabase(join(dataDir, 'production', 'data.db'));
  const save = (collection: string, account: string, stamp: number, record: JsonRecord & { _id: string }) =>
    saveDocument(
      database,
      { collection, account, stamp },
      { id: record._id, record, json: JSON.stringify(record) },
    );
  // One transaction holds all 350 000 records: 50 000 colors and 6000 records for each of 50
  // colleagues. Committing them one by one would take far longer.
  database.transaction(() => {
    for (let index = 0; index < 50_000; index++) {
      const paletteID = folders[index % folders.length];
      save('paletteItems', email, index, { ...scan(`color-${index}`), paletteID });
    }
    for (const account of numbered(50, (person) => `colleague-${person}@example.com`)) {
      saveAccount(database, newAccount(account));
      for (let index = 0; index < 6000; index++) {
        const _id = `${account} ${index}`;
        const jobUUID = `${account} ${index % 150}`;
        const record = { _id, jobUUID, jobRunUUID: `run of ${jobUUID}`, ownerEmail: account };
        // Below 150 the index equals its remainder, so the record is a job named by its own id.
        // Index 151 gives a step of job 1. Of 6000 records 150 are jobs and 5850 are steps, 39 for
        // each job.
        save(_id === jobUUID ? 'jobs' : 'job-run-steps', account, index, record);
      }
    }
  });
  database.close();
}

/**
 * The login stands in the SOAP header, so this request needs no signed-in session. An XML parser
 * reads `&lt;` and `&amp;` in the password as plain characters.
 */
const printRequest = `
  <SOAP-ENV:Envelope xmlns:SOAP-ENV="http://schemas.xmlsoap.org/soap/envelope/"><SOAP-ENV:Header>
    <AuthenticateAsOperator><Account>demo</Account><OperatorLogin>operator</OperatorLogin>
      <OperatorPassword>a&lt;b&amp;c</OperatorPassword></AuthenticateAsOperator></SOAP-ENV:Header>
  <SOAP-ENV:Body><GetObjects><Product><ProductID>1</ProductID></Product></GetObjects></SOAP-ENV:Body>
  </SOAP-ENV:Envelope>`;

/** Services with data as after years of work. */
const filled = once(async () => {
  const dataDir = await mkdtemp(join(tmpdir(), 'services-'));
  // Port 0 lets the system choose a free port, which `url` then holds.
  const { url } = await startServices({ port: 0, dataDir });
  await addYearsOfWork(dataDir);
  const headers = await signedIn(url, email, { packageId: largeLibrary });
  const ask = async (path: string, body: unknown) => {
    const { status, json } = await post(url + path, headers, body);
    if (status !== 200) throw new Error(`${path} answers ${status}`);
    return json;
  };
  // These go through the services, unlike the work of the colleagues. The ids `old-…` and `step-…`
  // keep them apart from what later rounds upload, and the run `run of step` is asked for again
  // below.
  await ask('/appdata/v1/scans', { scans: numbered(10_000, (index) => scan(`old-${index}`)) });
  await ask('/appdata/v1/qc-db/jobs', { docs: jobs });
  await ask('/appdata/v1/qc-db/job-run-steps', { docs: runSteps('step', 1000) });
  return { dataDir, url, headers, ask };
});

const squarePhoto = once(async () => {
  // `fill` stretches the picture without regard to its proportions. It is then exactly as large as
  // the 1500 × 1500 that the request states, and no edge is cut off.
  const photo = sharp(Buffer.from(defaultRoom)).resize(1500, 1500, { fit: 'fill' });
  return (await photo.jpeg().toBuffer()).toString('base64');
});

let rounds = 0;

export const benchmarks = [
  {
    name: 'services: start with a filled data folder (limit: 1000 ms)',
    run: async () => {
      const { dataDir } = await filled();
      // Starts further services on the same folder while those of `filled` still run. Ending them
      // is part of the measured time.
      const { end } = await launchServices(dataDir);
      await end();
    },
  },
  {
    name: 'services: 100 share entries, one after the other (limit: 500 ms)',
    run: async () => {
      const { ask } = await filled();
      // A new member each round makes the 100 entries new ones, though the steps `step-0` to
      // `step-99` stay the same.
      const member = `member-${++rounds}@example.com`;
      for (let index = 0; index < 100; index++) {
        const docs = [{ uuid: `step-${index}`, email: member, role: 'member' }];
        await ask('/appdata/v1/qc-db/job-run-steps/_share', { docs });
      }
    },
  },
  {
    name: 'services: manifest of 200 jobs with 2000 run steps (limit: 200 ms)',
    // The uploads below add steps to the same account, so the number in the name holds as long as
    // this runs before them.
    run: async () => void (await (await filled()).ask('/appdata/v1/qc-db/_sync/_manifest', {})),
  },
  {
    name: 'services: upload of 250 samples (limit: 1000 ms)',
    run: async () => {
      const { ask } = await filled();
      // New ids in each round add samples instead of replacing those of the round before. All 2000
      // are made and 250 kept: two for each of the jobs 0 to 49, one for each of the others.
      await ask('/appdata/v1/qc-db/job-run-steps', { docs: runSteps(`few-${++rounds}`, 1000).slice(0, 250) });
    },
  },
  {
    name: 'services: changes in a run of 2000 samples (limit: 50 ms)',
    run: async () => {
      const { ask } = await filled();
      // Asks for what has changed since this very moment, which is normally nothing: the time goes
      // into finding that out among 2000 steps.
      const query = { jobRunUUID: 'run of step', updatedAt: { $gt: new Date().toISOString() } };
      await ask('/appdata/v1/qc-db/_sync/job-run-steps/_search', { query, sort: ['_id:1'] });
    },
  },
  {
    name: 'services: upload of 250 scans (limit: 200 ms)',
    run: async () => {
      const { ask } = await filled();
      const round = ++rounds;
      await ask('/appdata/v1/scans', { scans: numbered(250, (index) => scan(`${round}-${index}`)) });
    },
  },
  {
    name: 'services: upload of 100 MB of quality control (limit: 5000 ms)',
    run: async () => {
      const { ask } = await filled();
      await ask('/appdata/v1/qc-db/job-run-steps', { docs: runSteps(`large-${++rounds}`, 50_000) });
    },
  },
  {
    name: 'services: page of 20 out of 10 000 scans (limit: 50 ms)',
    run: async () => {
      const { ask } = await filled();
      const query = { createdAt: { $gt: '1995-12-17T03:24:00.000Z' }, sensevalues: { $ne: null } };
      // Skipping 5000 puts the page in the middle of the 10 000 scans, so a quick first page can't
      // hide the cost of later ones.
      await ask('/appdata/v1/scans/_all', { query, sort: 'locallyCreatedAt:-1', skip: 5000, limit: 20 });
    },
  },
  {
    name: 'services: folder with 100 out of 50 000 colors (limit: 20 ms)',
    run: async () => {
      const { ask } = await filled();
      const query = { paletteID: { $in: folders.slice(0, 1) } };
      // The limit of 1000 lies well above the 100 expected, so a folder with too many colors would
      // show in the count.
      const { count } = await ask('/appdata/v1/paletteItems/_search', { query, sort: '_id:1', limit: 1000 });
      if (count !== 100) throw new Error(`A folder has ${count} colors`);
    },
  },
  {
    name: 'services: color search over 40 000 products (limit: 1000 ms)',
    run: async () => {
      const { ask } = await filled();
      // The lightness grows with each round, so no two searches ask for the same color.
      const lab = { L: 30 + ++rounds, a: 12, b: -8, illuminant: 'D50', observer: 'TWO_DEGREE' };
      const batched = { device_lab: lab, device_batch: 'bx1-2', device_model: '11.1', priority: 0 };
      const target = { target_illuminant: 'D50', target_observer: 'TWO_DEGREE' };
      const search = {
        adjusted_lab: lab,
        unifiedBatchLabs: [batched],
        device_model: '11.1',
        ...target,
        limit: 20,
      };
      await ask('/ss/v2/search2', { search });
    },
  },
  {
    name: 'services: page of 1000 out of 50 000 library products (limit: 300 ms)',
    run: async () => {
      const { url, headers } = await filled();
      // The last page of the 50 000 products, from 49 000 on. A short page throws, as it would be
      // quicker for the wrong reason.
      const { json } = await get(`${url}/qp/products?cuuid=large-library&from=49000&size=1000`, headers);
      if (json.docs.length !== 1000) throw new Error(`A page has ${json.docs.length} products`);
    },
  },
  {
    name: 'services: objects of 50 print products at once (limit: 1000 ms)',
    run: async () => {
      const { url } = await filled();
      const load = () =>
        send(
          'POST',
          `${url}/print-quality/product_inspector_api`,
          { 'Content-Type': 'text/xml' },
          printRequest,
        );
      // All 50 requests are under way before the first answer is awaited, and a single refusal
      // fails the run.
      const answers = await Promise.all(numbered(50, load));
      if (answers.some(({ status }) => status !== 200)) throw new Error('Print objects are refused');
    },
  },
  {
    name: 'services: new color for three walls of 1500 × 1500 pixels (limit: 3000 ms)',
    run: async () => {
      const { ask } = await filled();
      // Places are pixels of the 1500 × 1500 picture: 750, 750 is its middle and 750, 90 lies near
      // the top edge.
      const tap = (tap_x: number, tap_y: number) => ({ tap_x, tap_y, region: '', target_color: '#4a90d9' });
      await ask('/walls/recolor', {
        selections: [tap(750, 750), tap(1000, 750), tap(750, 90)],
        image_width: 1500,
        image_height: 1500,
        image_base64: await squarePhoto(),
      });
    },
  },
  {
    name: 'services: room preview of 500 pixels (limit: 100 ms)',
    run: async () => {
      const { url } = await filled();
      // Counts up from 203040 in hexadecimal, so the first round asks for 203041. Each run thus
      // wants a color that no earlier one has had.
      const color = (0x203040 + ++rounds).toString(16).padStart(6, '0');
      const { status } = await get(`${url}/rooms/?format=png&width=500&cat=rooms&id=24&color=${color}`);
      if (status !== 200) throw new Error(`A room preview answers ${status}`);
    },
  },
];
