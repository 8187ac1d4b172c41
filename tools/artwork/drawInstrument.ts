/*
 * Turns a stack of bands into SVG fragments, either shaded in color or as plain lines. Both forms
 * get the position of each band from `placeBands` and flatten circles into ellipses by the same
 * tilt, so they agree in shape. The shaded form refers to the gradients `shadow`, `top` and
 * `round` by id, which the SVG around it has to define.
 */
import { type Band, heightOf, type Instrument, widthOf } from './Instrument';
import { ellipse } from './light';

/** Height of a circle seen from slightly above, as a share of its width. */
const defaultTilt = 0.27;

interface View {
  tilt?: number;
}

/** The instrument with form and light, its top's middle at the origin. */
export function drawInstrument(instrument: Instrument, { tilt = defaultTilt }: View = {}): string {
  const { bands, front = '', light, button = '#5b636d', hasPowerButton } = instrument;
  const [top] = bands;
  const radius = top.radii[0];
  const foot = heightOf(instrument);
  const ground = widthOf(instrument) / 2;
  // SVG paints in the order of the text. A band's shape includes the back half of its upper
  // ellipse, which reaches up behind the band above, so the bands are reversed and painted from
  // the foot upwards. The top face, button and front shapes follow, because they lie over the
  // uppermost band.
  return [
    ellipse(0, foot + ground * tilt * 0.35, ground * 1.28, ground * tilt * 1.35, 'fill="url(#shadow)"'),
    ...placeBands(bands)
      .map(({ band, y }) => drawBand(band, y, tilt))
      .reverse(),
    ellipse(0, 0, radius, radius * tilt, `fill="${top.color}"`),
    ellipse(
      0,
      0,
      radius,
      radius * tilt,
      'fill="url(#top)" stroke="#fff" stroke-opacity=".35" stroke-width="1.5"',
    ),
    ellipse(0, 0, radius * 0.5, radius * 0.5 * tilt, `fill="${button}" stroke="${light}" stroke-width="5"`),
    ellipse(0, -1, radius * 0.42, radius * 0.42 * tilt, 'fill="url(#top)"'),
    hasPowerButton ? ellipse(-radius * 0.74, 0, radius * 0.13, radius * 0.13 * tilt, 'fill="#39414a"') : '',
    front,
  ].join('');
}

/** The same instrument as lines in one color. Bands too narrow for the line are left out. */
export function outlineInstrument(instrument: Instrument, lineWidth: number, tilt = defaultTilt): string {
  const [top] = instrument.bands;
  const radius = top.radii[0];
  const placed = placeBands(instrument.bands);
  // Goes from the top's rim to the lower radius of one band after another. Upper radii below the
  // first band are not used, so a step between two bands becomes a slanted line.
  const sides = (sign: 1 | -1) =>
    `M${sign * radius} 0${placed.map(({ band, y }) => `L${sign * band.radii[1]} ${y + band.height}`).join('')}`;
  // With a line width of 14 the limit is 25.2: a band 25 high gets no seam at its foot, one 26
  // high does.
  const seams = placed
    .filter(({ band }) => band.height > lineWidth * 1.8)
    .map(({ band, y }) => frontArc(band.radii[1], y + band.height, tilt));
  const grips = placed.filter(({ band }) => band.isRibbed).map(({ band, y }) => ribs(band, y, tilt, 5));
  // The last ellipse stands outside the group, so it has SVG's default black fill and shows the
  // button as a solid spot.
  return `<g fill="none" stroke="#000" stroke-width="${lineWidth}" stroke-linecap="round" stroke-linejoin="round">
    ${ellipse(0, 0, radius, radius * tilt, '')}
    <path d="${[sides(-1), sides(1), ...seams, ...grips].join('')}"/>
  </g>${ellipse(0, 0, radius * 0.4, radius * 0.4 * tilt, '')}`;
}

/**
 * Adds up the heights above a band: heights of 10, 20 and 5 give y values of 0, 10 and 30.
 */
function placeBands(bands: Band[]) {
  let y = 0;
  return bands.map((band) => {
    const placed = { band, y };
    y += band.height;
    return placed;
  });
}

/**
 * The sweep flag of 0, going from left to right, bends the arc downwards, which is the side facing
 * the viewer.
 */
const frontArc = (radius: number, y: number, tilt: number) =>
  `M${-radius} ${y}A${radius} ${radius * tilt} 0 0 0 ${radius} ${y}`;

function drawBand(band: Band, y: number, tilt: number) {
  const [upper, lower] = band.radii;
  const foot = y + band.height;
  const outline = `M${-upper} ${y}L${-lower} ${foot}A${lower} ${lower * tilt} 0 0 0 ${lower} ${foot}L${upper} ${y}A${upper} ${upper * tilt} 0 0 0 ${-upper} ${y}z`;
  const grip = band.isRibbed
    ? `<path d="${ribs(band, y, tilt, 19)}" stroke="#fff" stroke-opacity=".22" stroke-width="2.5" fill="none"/>`
    : '';
  // The same outline is filled twice, with the plain color and then with the shading, so that the
  // shading also covers the grip lines in between.
  return `<path d="${outline}" fill="${band.color}"/>${grip}<path d="${outline}" fill="url(#round)"/>`;
}

/** Upright lines, closer together towards the sides. */
function ribs({ radii: [upper, lower], height }: Band, y: number, tilt: number, count: number) {
  // Five ribs stand at 30, 60, 90, 120 and 150 degrees, so none falls on the silhouette at 0 or
  // 180. The cosine places them across the front, the sine lowers them along its curve.
  return Array.from({ length: count }, (_, rib) => {
    const angle = (Math.PI * (rib + 1)) / (count + 1);
    const point = (radius: number, level: number) =>
      `${(-Math.cos(angle) * radius).toFixed(1)} ${(level + Math.sin(angle) * radius * tilt).toFixed(1)}`;
    return `M${point(upper, y + height * 0.15)}L${point(lower, y + height * 0.9)}`;
  }).join('');
}
