import type { Drawings } from './Drawing';

const colors = ['#d9482b', '#f0a020', '#5aa845', '#1f9fb5', '#3f5fa8'];
const blade = (color: string, at: number) =>
  `<rect x="-9" y="-58" width="18" height="62" rx="7" fill="${color}" transform="rotate(${(at - 2) * 27})"/>`;

/** A fan of colour cards; its pivot lies at 0, 0. */
const fan = `${colors.map(blade).join('')}<circle r="4" fill="#fff"/>`;

const icon = (ground: string, size: number) =>
  `${ground}<g transform="translate(50 ${50 + 27 * size}) scale(${size})">${fan}</g>`;

const full = `<rect width="100" height="100" fill="#16181c"/>`;
const rounded = `<rect width="100" height="100" rx="22" fill="#16181c"/>`;

/** The icon on the phone's home screen, on the launch splash and in a browser's tab. */
export const appIcon: Drawings = {
  'app/icon': { width: 100, height: 100, svg: icon(full, 0.86), pixelsPerUnit: 10.24 },
  // Android cuts a third of it away and puts its own ground behind it.
  'app/icon-foreground': { width: 100, height: 100, svg: icon('', 0.62), pixelsPerUnit: 10.24 },
  'app/favicon': { width: 100, height: 100, svg: icon(rounded, 0.9), pixelsPerUnit: 0.96 },
};
