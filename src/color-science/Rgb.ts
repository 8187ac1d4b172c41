/** Differences between the components of a grey that come from rounding only. */
const greyNoise = 0.05;

const digitsOf = (hex: string): string | undefined => {
  const digits = /^#?([0-9a-f]{3}|[0-9a-f]{6}(?:[0-9a-f]{2})?)$/i.exec(hex.trim())?.[1];
  return digits?.length === 3 ? digits.replace(/./g, '$&$&') : digits;
};

/** Red, green and blue from 0 to 255, not rounded. */
export class Rgb {
  constructor(
    readonly r: number,
    readonly g: number,
    readonly b: number,
  ) {}

  /** Reads "#rgb", "#rrggbb" and "#rrggbbaa" (without the alpha). What is no colour gives black. */
  static fromHex(hex = ''): Rgb {
    const integer = Number.parseInt(digitsOf(hex)?.slice(0, 6) ?? '0', 16);
    return new Rgb(integer >> 16, (integer >> 8) & 255, integer & 255);
  }

  /** "#" and exactly six digits, so that callers can append an alpha. */
  toHex(): string {
    return `#${this.toInteger().toString(16).padStart(6, '0')}`;
  }

  /** 0xRRGGBB */
  toInteger(): number {
    return (Math.round(this.r) << 16) | (Math.round(this.g) << 8) | Math.round(this.b);
  }

  /** Hue from 0 to 360, saturation and brightness from 0 to 100. */
  toHSB(): { hue: number; saturation: number; brightness: number } {
    const { r, g, b } = this;
    const max = Math.max(r, g, b);
    const range = max - Math.min(r, g, b);
    const brightness = (100 * max) / 255;
    if (range < greyNoise) return { hue: 0, saturation: 0, brightness };

    const sixths = max === r ? (g - b) / range : max === g ? 2 + (b - r) / range : 4 + (r - g) / range;
    return { hue: (60 * sixths + 360) % 360, saturation: (100 * range) / max, brightness };
  }
}
