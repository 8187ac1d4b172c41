import { isBenchBuild } from './isBenchBuild';

/** Whether somebody can move the simulated instruments and press their buttons. */
export const hasWorkbench = isBenchBuild;
