/** Whether a swatch of this colour wants light text on it. Reads "#rrggbb" and "#rgb". */
export function isDarkColor(hex: string): boolean {
  const digits = hex.replace('#', '');
  const isLight = Number.parseInt(digits.length < 4 ? digits + digits : digits, 16) > 0x7fffff;
  return !isLight;
}
