import type { ComponentType } from 'react';

/** Loaded only when asked for: a page stands for the whole app. */
const pages: Partial<Record<string, () => ComponentType>> = {
  compare: () => (require('./compare') as typeof import('./compare')).ComparePage,
  datastore: () => (require('./datastore') as typeof import('./datastore')).DatastorePage,
  instrument: () => (require('./instrument') as typeof import('./instrument')).InstrumentPage,
  kit: () => (require('./kit') as typeof import('./kit')).KitPage,
  colors: () => (require('./colors') as typeof import('./colors')).ColorsPage,
  library: () => (require('./library') as typeof import('./library')).LibraryPage,
  qc: () => (require('./qc') as typeof import('./qc')).QCPage,
  platform: () => (require('./platform') as typeof import('./platform')).PlatformPage,
};

/** The page that the address asks for, as `?page=kit`. */
export const findTestPage = (): ComponentType | undefined =>
  pages[new URLSearchParams(location.search).get('page') ?? '']?.();
