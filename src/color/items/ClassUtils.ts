import { extractProduct } from './extractProduct';
import { extractProductNameAndCode } from './extractProductNameAndCode';
import { getScan } from './getScan';
import { isInspectable } from './isInspectable';
import { isMatchable } from './isMatchable';
import { isProduct } from './isProduct';
import { isScan } from './isScan';
import { isCorvaneProduct, isOrvikProduct } from './productLibrary';
import { isBrantix3Scan, isColorZephor1Scan, isColorZephor3Scan } from './scanModel';

/** Tells the shapes apart in which screens pass colours around. */
export const ClassUtils = {
  getScan,
  isProduct,
  isInspectable,
  isCorvaneProduct,
  isOrvikProduct,
  isMatchable,
  isScan,
  extractProduct,
  extractProductNameAndCode,
  isColorZephor1Scan,
  isColorZephor3Scan,
  isBrantix3Scan,
};
