import { useEffect } from 'react';

/** What the system needs to bring a finished drawing to the screen. */
const drawingMs = 300;

/** Tells when a chart is drawn. Null stands for the size of a chart that has none yet; a new one is a new drawing. */
export function useReportDrawn(onDrawn?: () => void, size?: object | null) {
  useEffect(() => {
    if (!onDrawn || size === null) return;
    const timer = setTimeout(onDrawn, drawingMs);
    return () => clearTimeout(timer);
  }, [onDrawn, size]);
}
