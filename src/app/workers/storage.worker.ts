/*
 * Hands the search engine's database tasks to serveStorage on loading.
 */
import { serveStorage } from '@/platform/storage/serveStorage';
import { databaseTasks } from '@/search/engine/databaseTasks';

serveStorage(databaseTasks);
