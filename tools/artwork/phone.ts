import { icons } from './icons';
import type { Look } from './Look';
import { at } from './light';

export const screenSize = { width: 220, height: 456 };

/** An icon of the app, `size` wide, its upper left corner at the origin. */
export const tinted = (name: string, color: string, size = 24) =>
  `<g transform="scale(${size / 24})" fill="${color}">${icons[name]?.svg.replaceAll('#000', color)}</g>`;

export const plate = (x: number, y: number, width: number, height: number, fill: string, radius = 8) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;

/** Stands for a text, so that the pictures need no translation. */
export const words = (x: number, y: number, width: number, color: string, height = 6) =>
  plate(x, y, width, height, color, height / 2);

export const figure = (x: number, y: number, text: string, color: string, size = 12, anchor = 'start') =>
  `<text x="${x}" y="${y}" font-family="Inter" font-weight="600" font-size="${size}" text-anchor="${anchor}" fill="${color}">${text}</text>`;

/** A phone around a screen, its upper left corner at the origin. */
export function phone(look: Look, content: string, activeTab: number): string {
  const { width, height } = screenSize;
  const onHeader = look.header === look.accent ? look.onAccent : look.text;
  const tabs = [
    'icons/ic_saved_colors',
    'compare_icon',
    'colormatch_icon',
    'icons/palettes',
    'icons/settings',
  ];
  return `<defs><clipPath id="screen"><rect width="${width}" height="${height}" rx="24"/></clipPath></defs>
    <rect x="-2" y="4" width="${width + 4}" height="${height + 8}" rx="32" fill="#000" fill-opacity=".4" filter="url(#soft)"/>
    <rect x="-9" y="-9" width="${width + 18}" height="${height + 18}" rx="33" fill="#0b0d10" stroke="#7d8894" stroke-width="2"/>
    <g clip-path="url(#screen)">
      ${plate(0, 0, width, height, look.ground, 0)}
      ${plate(0, 0, width, 66, look.header, 0)}
      ${plate(width / 2 - 30, 8, 60, 15, '#0b0d10')}
      ${at(12, 36, tinted('icons/hamburger', onHeader, 18))}
      ${words(72, 42, 76, onHeader, 7)}
      ${plate(0, height - 50, width, 50, look.header, 0)}
      ${tabs.map((tab, place) => at(11 + place * 44, height - 39, tinted(tab, place === activeTab ? onHeader : look.subtle, 20))).join('')}
      ${content}
    </g>`;
}
