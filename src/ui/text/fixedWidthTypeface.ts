import { host } from '@/platform/host';

/** For code and for numbers that stand below each other. */
export const fixedWidthTypeface = () => (host.os === 'ios' ? 'Menlo' : 'monospace');
