/**
 * Turns the name of a light into a picture: the name is split into colour and manner, checked,
 * drawn as SVG and rendered to PNG by sharp. A name that doesn't fit gives undefined instead of an
 * error, so the caller has to handle that case.
 */
const lights = {
  amber: '#ed7a34',
  blue: '#1b9cf0',
  green: '#2fb457',
  red: '#e23b3b',
};

const isColor = (name: string): name is keyof typeof lights => Object.hasOwn(lights, name);

/**
 * Each angle gives one stroke above the light and one below, eight in all, from 74 to 92 units off
 * the middle and so clear of the lamp's radius of 34.
 */
const rays = [-60, -30, 30, 60]
  .map(
    (turn) =>
      `<path d="M0-74V-92" transform="rotate(${turn})"/><path d="M0 74V92" transform="rotate(${turn})"/>`,
  )
  .join('');

/** The top of an instrument with its light, "blue", "blue-blinking" or "off", as a PNG. */
export async function drawLight(name: string): Promise<Buffer | undefined> {
  // "blue-blinking" gives "blue" and "blinking"; "blue" leaves the manner undefined.
  const [color, manner] = name.split('-');
  const isOff = name === 'off';
  // "off" stands alone: "off-blinking" is refused, since "off" is not a colour.
  if (!isOff && !(isColor(color) && (manner === undefined || manner === 'blinking'))) return undefined;
  const light = isColor(color) ? lights[color] : '#6d757d';
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="560" height="200" viewBox="-280 -100 560 200">
    <defs><radialGradient id="glow"><stop offset=".4" stop-color="${light}" stop-opacity=".75"/>
      <stop offset="1" stop-color="${light}" stop-opacity="0"/></radialGradient></defs>
    <rect x="-220" y="-52" width="440" height="104" rx="52" fill="#2b3138"/>
    <rect x="-214" y="-46" width="428" height="92" rx="46" fill="none" stroke="#fff" stroke-opacity=".16" stroke-width="3"/>
    ${isOff ? '' : '<circle r="96" fill="url(#glow)"/>'}
    <circle r="34" fill="${light}"/><circle r="34" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="4"/>
    ${manner ? `<g stroke="${light}" stroke-width="9" stroke-linecap="round">${rays}</g>` : ''}</svg>`;
  // Loaded only here, so that a refused name doesn't cost the loading of the image library.
  const { default: sharp } = await import('sharp');
  return sharp(Buffer.from(drawing)).png().toBuffer();
}
