import { useSelector } from 'react-redux';
import type { RootState } from '../state/RootState';

/** Draws the view again when the selected value becomes another one. */
export const useRootState = useSelector.withTypes<RootState>();
