/** The colours of a picture in OKLab, pixel by pixel. */
export interface PictureColors {
  width: number;
  height: number;
  /** From 0 to 1. */
  L: Float32Array;
  /**
   * Both are signed and lie near 0 for greys. As in L, the pixel at x, y has the index y * width +
   * x.
   */
  a: Float32Array;
  b: Float32Array;
}

/**
 * The sRGB curve for each possible byte, worked out once so that a pixel costs only three
 * look-ups. Byte 10 is 0.0392, still on the straight part, and gives 0.00304.
 */
const toLinear = Float64Array.from({ length: 256 }, (_, byte) => {
  const value = byte / 255;
  return value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4;
});

const steps = 4096;

/**
 * The way back from linear light. The extra entry is for exactly 1: step 4096 gives 255, step 2048
 * gives 188.
 */
const toByte = Uint8Array.from({ length: steps + 1 }, (_, step) => {
  const value = step / steps;
  return Math.round(255 * (value <= 0.0031308 ? value * 12.92 : 1.055 * value ** (1 / 2.4) - 0.055));
});

/**
 * Changed colours can leave the range of sRGB. Without the clamp the index would miss the table,
 * and the undefined it yields would be stored as 0: 1.2 would turn black instead of 255.
 */
const byteOf = (linear: number) => toByte[Math.round(Math.min(1, Math.max(0, linear)) * steps)];

// Björn Ottosson, "A perceptual color space for image processing", 2020; the form for linear sRGB
export function toOkLab(red: number, green: number, blue: number): [L: number, a: number, b: number] {
  const [r, g, b] = [toLinear[red], toLinear[green], toLinear[blue]];
  const long = Math.cbrt(0.4122214708 * r + 0.5363325363 * g + 0.0514459929 * b);
  const middle = Math.cbrt(0.2119034982 * r + 0.6806995451 * g + 0.1073969566 * b);
  const short = Math.cbrt(0.0883024619 * r + 0.2817188376 * g + 0.6299787005 * b);
  return [
    0.2104542553 * long + 0.793617785 * middle - 0.0040720468 * short,
    1.9779984951 * long - 2.428592205 * middle + 0.4505937099 * short,
    0.0259040371 * long + 0.7827717662 * middle - 0.808675766 * short,
  ];
}

/** Writes the colour as three bytes. */
export function writeRgb(target: Uint8Array, offset: number, L: number, a: number, b: number): void {
  // Undoes toOkLab in reverse order: the second mixing, the cube roots as cubes, then the first
  // mixing.
  const long = (L + 0.3963377774 * a + 0.2158037573 * b) ** 3;
  const middle = (L - 0.1055613458 * a - 0.0638541728 * b) ** 3;
  const short = (L - 0.0894841775 * a - 1.291485548 * b) ** 3;
  target[offset] = byteOf(4.0767416621 * long - 3.3077115913 * middle + 0.2309699292 * short);
  target[offset + 1] = byteOf(-1.2684380046 * long + 2.6097574011 * middle - 0.3413193965 * short);
  target[offset + 2] = byteOf(-0.0041960863 * long - 0.7034186147 * middle + 1.707614701 * short);
}

/** From three bytes for each pixel. */
export function pictureColors(rgb: Uint8Array, width: number, height: number): PictureColors {
  const count = width * height;
  const colors = { L: new Float32Array(count), a: new Float32Array(count), b: new Float32Array(count) };
  for (let pixel = 0; pixel < count; pixel++) {
    const [L, a, b] = toOkLab(rgb[pixel * 3], rgb[pixel * 3 + 1], rgb[pixel * 3 + 2]);
    colors.L[pixel] = L;
    colors.a[pixel] = a;
    colors.b[pixel] = b;
  }
  return { width, height, ...colors };
}
