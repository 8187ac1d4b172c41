import type { RefObject } from 'react';
import type { ViewInstance } from 'react-native';

/** Gives the keyboard's focus to a layer while it is open, then back to where it was. */
export type UseLayerFocus = (layer: RefObject<ViewInstance | null>, isOpen: boolean) => void;
