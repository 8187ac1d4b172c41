import type { LabCoordinates } from './cieLab';
import { toChroma, toFullCircle, toPolar } from './polar';

const degree = Math.PI / 180;
const cos = (angle: number) => Math.cos(angle * degree);

/** Where high chroma is compressed: 0 for grey, towards 1 for strong colours. */
function saturationOf(chroma: number): number {
  const cube = chroma * chroma * chroma;
  const power7 = cube * cube * chroma; // `** 7` is much slower
  return Math.sqrt(power7 / (power7 + 25 ** 7));
}

/**
 * G. Sharma, W. Wu, E. N. Dalal, "The CIEDE2000 color-difference formula: implementation notes, supplementary
 * test data, and mathematical observations", 2005; kL = kC = kH = 1.
 */
export function ciede2000(lab1: LabCoordinates, lab2: LabCoordinates): number {
  const meanChroma = (toChroma(lab1.a, lab1.b) + toChroma(lab2.a, lab2.b)) / 2;
  const stretch = 1.5 - saturationOf(meanChroma) / 2;
  const { c: c1, h: h1 } = toPolar(lab1.a * stretch, lab1.b);
  const { c: c2, h: h2 } = toPolar(lab2.a * stretch, lab2.b);
  const isGrey = c1 * c2 === 0;

  let hueTurn = isGrey ? 0 : h2 - h1;
  if (hueTurn > 180) hueTurn -= 360;
  if (hueTurn < -180) hueTurn += 360;
  const hue = isGrey ? h1 + h2 : (h1 + h1 + hueTurn) / 2;

  const deltaL = lab2.L - lab1.L;
  const deltaC = c2 - c1;
  const deltaH = 2 * Math.sqrt(c1 * c2) * Math.sin((hueTurn / 2) * degree);

  const lightness = ((lab1.L + lab2.L) / 2 - 50) ** 2;
  const chroma = (c1 + c2) / 2;
  const t =
    1 - 0.17 * cos(hue - 30) + 0.24 * cos(2 * hue) + 0.32 * cos(3 * hue + 6) - 0.2 * cos(4 * hue - 63);
  const partL = deltaL / (1 + (0.015 * lightness) / Math.sqrt(20 + lightness));
  const partC = deltaC / (1 + 0.045 * chroma);
  const partH = deltaH / (1 + 0.015 * chroma * t);

  const blueAngle = ((toFullCircle(hue) - 275) / 25) ** 2;
  const rotation = -2 * saturationOf(chroma) * Math.sin(60 * Math.exp(-blueAngle) * degree);
  return Math.sqrt(Math.max(0, partL ** 2 + partC ** 2 + partH ** 2 + rotation * partC * partH));
}
