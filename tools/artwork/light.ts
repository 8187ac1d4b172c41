/** Gradients that give flat shapes form: light falls from the upper left. Every picture has them at hand. */
export const light = `<defs>
  <linearGradient id="round">
    <stop offset="0" stop-color="#000" stop-opacity=".42"/>
    <stop offset=".1" stop-color="#000" stop-opacity=".14"/>
    <stop offset=".27" stop-color="#fff" stop-opacity=".5"/>
    <stop offset=".42" stop-color="#fff" stop-opacity=".08"/>
    <stop offset=".72" stop-color="#000" stop-opacity=".14"/>
    <stop offset=".93" stop-color="#000" stop-opacity=".44"/>
    <stop offset="1" stop-color="#000" stop-opacity=".3"/>
  </linearGradient>
  <linearGradient id="top" x1="0" y1="0" x2="1" y2="1">
    <stop offset="0" stop-color="#fff" stop-opacity=".55"/>
    <stop offset=".55" stop-color="#fff" stop-opacity=".08"/>
    <stop offset="1" stop-color="#000" stop-opacity=".16"/>
  </linearGradient>
  <linearGradient id="gloss" x1="0" y1="0" x2="1" y2="1">
    <stop offset="0" stop-color="#fff" stop-opacity=".45"/>
    <stop offset=".48" stop-color="#fff" stop-opacity=".12"/>
    <stop offset=".5" stop-color="#fff" stop-opacity="0"/>
  </linearGradient>
  <radialGradient id="shadow">
    <stop offset="0" stop-color="#000" stop-opacity=".45"/>
    <stop offset=".6" stop-color="#000" stop-opacity=".2"/>
    <stop offset="1" stop-color="#000" stop-opacity="0"/>
  </radialGradient>
  <filter id="soft" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="9"/></filter>
</defs>`;

/**
 * `paint` is a piece of attribute text such as `fill="#343a41" opacity=".3"`, not a bare color. It
 * goes into the tag as it stands.
 */
export const ellipse = (x: number, y: number, rx: number, ry: number, paint: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" ${paint}/>`;

/**
 * The transforms act from right to left: the drawing turns about its own origin, grows from there
 * and only then moves to `x`, `y`. With `at(195, 242, …, 1.2)` a point at -104, 0 lands at 195 -
 * 124.8 = 70.2, 242. Parts meant for this function should therefore be drawn around the point they
 * are to stand or turn on. `turn` is in degrees, clockwise on the screen.
 */
export const at = (x: number, y: number, svg: string, scale = 1, turn = 0) =>
  `<g transform="translate(${x} ${y}) scale(${scale}) rotate(${turn})">${svg}</g>`;
