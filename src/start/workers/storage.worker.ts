import { serveStorage } from '@/platform/storage/serveStorage';
import { databaseTasks } from '@/search/engine/databaseTasks';

// `tools/buildWorkers.ts` builds this for the browser, where the platform's storage starts it.
serveStorage(databaseTasks);
