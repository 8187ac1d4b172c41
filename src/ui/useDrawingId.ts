import { useId } from 'react';

/** For a gradient, clip or path of one drawing: in a browser, ids are valid for all drawings of the page. */
export const useDrawingId = () => `drawing${useId().replace(/\W/g, '')}`;
