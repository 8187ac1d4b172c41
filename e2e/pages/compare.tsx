import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { labScan } from '@/color/testing/labScan';
import { loadInspectionIntoCompare, navigateToCompare } from '@/navigation/actions/loadIntoCompare';
import './instrument';

const batches = ['95', 'bx1-2', 'cz2-2'];

const facilities = {
  store,
  storeActions,
  navigateToCompare,
  loadInspectionIntoCompare,
  brick: () => labScan({ L: 50, a: 40, b: 20 }, batches),
  rose: () => labScan({ L: 52.3, a: 41.2, b: 18.7 }, batches),
};

declare global {
  var compare: typeof facilities;
}
globalThis.compare = facilities;

/** The app itself, with what other pages call to send colours to the comparison. */
export { App as ComparePage } from '@/start/App';
