/*
 * Puts the store, the actions that lead to the comparison and makers of sample colours on
 * `globalThis.compare`, within reach of code run in the page. The page it exports is the app
 * itself, and importing `./instrument` adds the instrument layer to it.
 */
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { Product } from '@/color/Product';
import { labScan } from '@/color/testing/labScan';
import { loadInspectionIntoCompare, navigateToCompare } from '@/navigation/actions/loadIntoCompare';
import { loadIntoCorvaneColorSearch } from '@/navigation/actions/loadIntoSearch';
import { settings } from '@/platform/settings';
import './instrument';

const batches = ['95', 'bx1-2', 'cz2-2'];

const facilities = {
  store,
  storeActions,
  navigateToCompare,
  loadInspectionIntoCompare,
  loadIntoCorvaneColorSearch,
  // A function, as are the other samples, so each call builds a new one.
  brick: () => labScan({ L: 50, a: 40, b: 20 }, batches),
  /** A library product with a picture. */
  brickOf: (picture: string) =>
    Product.fromJSON({
      uuid: picture,
      colors: [{ lab: { L: 50, a: 40, b: 20 }, mcs: [{ batch: 'cz2-2', lab: { L: 50, a: 40, b: 20 } }] }],
      imgs: [{ main: `${settings.filesUrl}/library/${picture}` }],
      product_attributes: [{ k: 'name', v: 'Brick' }],
    }).asWrapper(),
  rose: () => labScan({ L: 52.3, a: 41.2, b: 18.7 }, batches),
};

declare global {
  var compare: typeof facilities;
}
globalThis.compare = facilities;

/** The app itself, with what other pages call to send colours to the comparison. */
export { App as ComparePage } from '@/start/App';
