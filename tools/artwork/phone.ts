/*
 * Draws the phone and the small parts of its screens as strings of SVG markup. The helpers return
 * fragments in the units of the screen, and phone() joins them with a screen's content, where
 * later markup covers earlier. The shadow refers to a filter with the id "soft", which the drawing
 * around the phone has to define.
 */
import { icons } from './icons';
import type { Look, Tab } from './Look';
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

const tabIcons: Record<Tab, string> = {
  compare: 'compare_icon',
  match: 'colormatch_icon',
  saved: 'icons/ic_saved_colors',
};

/**
 * Expects a look that has tabs, which phone() checks. The tabs share the width equally, each
 * centered in its slot: three tabs give slots of 73.3 with their middles at 36.7, 110 and 183.3.
 */
function tabBar(look: Look, active: Tab): string {
  const { width, height } = screenSize;
  const slot = width / look.tabs.length;
  return `${plate(0, height - 50, width, 50, look.header, 0)}
    ${look.tabs
      .map((tab, place) => {
        const color = tab === active ? look.text : look.subtle;
        const middle = (place + 0.5) * slot;
        return (
          at(middle - 11, height - 43, tinted(tabIcons[tab], color, 22)) +
          words(middle - 15, height - 14, 30, color, 4)
        );
      })
      .join('')}`;
}

/** A phone around a screen, its upper left corner at the origin. Pages outside the tabs have no tab bar. */
export function phone(look: Look, content: string, activeTab?: Tab): string {
  const { width, height } = screenSize;
  // Shadow and body stay outside the clipped group because they reach beyond the screen. The
  // content comes last in the group, so a screen can cover the header and the tab bar, as the side
  // menu does.
  return `<defs><clipPath id="screen"><rect width="${width}" height="${height}" rx="24"/></clipPath></defs>
    <rect x="-4" y="6" width="${width + 8}" height="${height + 10}" rx="34" fill="#000" fill-opacity=".45" filter="url(#soft)"/>
    <rect x="-9" y="-9" width="${width + 18}" height="${height + 18}" rx="33" fill="#0b0d10" stroke="#7d8894" stroke-width="2"/>
    <g clip-path="url(#screen)">
      ${plate(0, 0, width, height, look.ground, 0)}
      ${plate(0, 0, width, 66, look.header, 0)}
      ${plate(width / 2 - 30, 8, 60, 15, '#0b0d10')}
      ${at(12, 36, tinted(activeTab ? 'icons/hamburger' : 'icons/ic_back', look.text, 18))}
      ${words(42, 42, 76, look.text, 7)}
      ${activeTab && look.tabs.length > 0 ? tabBar(look, activeTab) : ''}
      ${content}
    </g>`;
}
