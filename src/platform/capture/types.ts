import type { RefObject } from 'react';
import type { ViewInstance } from 'react-native';

interface CaptureOptions {
  format?: 'jpg' | 'png';
  /** 0 to 1. */
  quality?: number;
}

/**
 * Draws a view as it looks now into a picture file; nothing when it isn't shown. The view needs `collapsable={false}`:
 * android leaves out views that draw nothing of their own.
 */
export type Capture = (
  view: RefObject<ViewInstance | null>,
  options?: CaptureOptions,
) => Promise<string | undefined>;
