import type { Drawing, Drawings } from './Drawing';

// The nose of an instrument with a turning dial, seen from the front. Screens stack these layers and turn the
// cap, the arrow and the dial about the middle of the frame.
const size = 400;
const layer = (svg: string): Drawing => ({
  width: size,
  height: size,
  svg: `<g transform="translate(${size / 2} ${size / 2})">${svg}</g>`,
  pixelsPerUnit: 1.5,
});

const circle = (r: number, paint: string) => `<circle r="${r}" ${paint}/>`;
const annulus = (outer: number, inner: number) =>
  `M${-outer} 0a${outer} ${outer} 0 1 0 ${outer * 2} 0a${outer} ${outer} 0 1 0 ${-outer * 2} 0zM${-inner} 0a${inner} ${inner} 0 1 1 ${inner * 2} 0a${inner} ${inner} 0 1 1 ${-inner * 2} 0z`;
const around = (count: number, svg: string) =>
  Array.from(
    { length: count },
    (_, part) => `<g transform="rotate(${(part * 360) / count})">${svg}</g>`,
  ).join('');

const optics = `${circle(146, 'fill="#2b3036"')}${circle(146, 'fill="url(#top)" opacity=".35"')}
  ${circle(41, 'fill="#0d1014" stroke="#78828d" stroke-width="4"')}
  ${around(8, '<circle cy="-29" r="4.5" fill="#ffe9b0"/>')}
  ${circle(17, 'fill="#27476b"')}${circle(17, 'fill="url(#top)"')}<circle cx="-5" cy="-6" r="4" fill="#fff" fill-opacity=".8"/>`;

// The cap swings about the frame's middle, which the screen has moved aside: turned by -40 degrees its plate
// covers the optics, by -117 degrees it leaves them free.
const plate = { angle: 220, distance: 60 };
const cap = `<g transform="rotate(${plate.angle})">
  <path d="M0-15H${plate.distance}V15H0a15 15 0 0 1 0-30z" fill="#b8c0c9"/>
  <circle cx="${plate.distance}" r="43" fill="#f4f6f8" stroke="#aab3bd" stroke-width="3"/>
  <circle cx="${plate.distance}" r="43" fill="url(#top)" opacity=".6"/>
  <circle r="6" fill="#6b747e"/>
</g>`;

/** An arc over the upper left with its head at the clockwise end. */
const turnArrow = `<path d="M-123 21A125 125 0 0 1-52-113.5" fill="none" stroke="#1292db" stroke-width="13" stroke-linecap="round"/>
  <path d="M-62-138l43 12-28 35z" fill="#1292db" stroke="#1292db" stroke-width="5" stroke-linejoin="round"/>`;

const dial = `<path d="${annulus(172, 146)}" fill="#1e2959" fill-rule="evenodd"/>
  ${around(48, '<path d="M0-170v14" stroke="#fff" stroke-opacity=".28" stroke-width="4"/>')}
  <path d="M-9-170h18l-9 19z" fill="#fff"/>
  <path d="${annulus(172, 146)}" fill="url(#top)" fill-rule="evenodd" opacity=".5"/>`;

const openBody = `<path d="${annulus(196, 171)}" fill="#e6eaee" fill-rule="evenodd"/>
  <path d="${annulus(196, 171)}" fill="url(#top)" fill-rule="evenodd" opacity=".6"/>
  ${circle(195, 'fill="none" stroke="#9aa3ad" stroke-width="2"')}${circle(172, 'fill="none" stroke="#9aa3ad" stroke-width="2"')}
  <path d="M-8-193h16l-8 14z" fill="#1292db"/>`;

const closedCap = `${circle(146, 'fill="#2b3036"')}${circle(146, 'fill="url(#top)" opacity=".35"')}${circle(43, 'fill="#f4f6f8" stroke="#aab3bd" stroke-width="3"')}${circle(43, 'fill="url(#top)" opacity=".6"')}`;

const folder = 'pelmont/vandrel-match-pro';

export const shutterLayers: Drawings = {
  [`${folder}/inner-optics`]: layer(optics),
  [`${folder}/cal-cap`]: layer(cap),
  [`${folder}/arrow-close`]: layer(turnArrow),
  [`${folder}/arrow-open`]: layer(`<g transform="scale(-1 1)">${turnArrow}</g>`),
  [`${folder}/outer-dial`]: layer(dial),
  [`${folder}/device-dial-open`]: layer(openBody),
  [`${folder}/device-dial-closed`]: layer(closedCap + dial + openBody),
};
