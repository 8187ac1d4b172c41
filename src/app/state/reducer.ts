import { combineReducers } from 'redux';
import { appReducer } from './slices/app';
import { collections } from './slices/collections';
import { colorNotationReducer } from './slices/colorNotation';
import { compareReducer } from './slices/compare';
import { deviceReducer } from './slices/device';
import { paletteReducer } from './slices/palettes';
import { productSearchReducer } from './slices/productSearch';
import { selectedCollection } from './slices/selectedCollection';
import { selectedColorNotation } from './slices/selectedColorNotation';
import { userInfoReducer } from './slices/userInfo';
import { visibilityFilterReducer } from './slices/visibilityFilter';

export const reducer = combineReducers({
  colorNotation: colorNotationReducer,
  device: deviceReducer,
  app: appReducer,
  compare: compareReducer,
  productSearch: productSearchReducer,
  palettes: paletteReducer,
  userInfo: userInfoReducer,
  selectedColorNotation,
  collections,
  selectedCollection,
  visibilityFilter: visibilityFilterReducer,
});

export type StoreAction = Parameters<typeof reducer>[1];
