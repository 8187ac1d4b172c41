/**
 * Draws the instrument on a ground of the surface's color and offers its button. It holds no
 * state: both colors come in as CSS values and a press goes out through `onPress`.
 */
interface Props {
  /** The color of the surface under it. */
  color: string;
  /**
   * Fills the small circle at the top; "transparent" makes the light vanish.
   */
  light: string;
  onPress(): void;
}

/** The instrument from above, on its surface. */
export function InstrumentDrawing({ color, light, onPress }: Props) {
  // The picture is hidden from screen readers, so the real button below it has to carry the press.
  return (
    <div className="bench-drawing" style={{ background: color }}>
      <svg viewBox="0 0 120 120" aria-hidden="true">
        <linearGradient id="bench-body" x2="1" y2="1">
          <stop stopColor="#4b4d52" />
          <stop offset="1" stopColor="#1d1e21" />
        </linearGradient>
        <rect x="12" y="16" width="96" height="96" rx="26" fill="#0003" />
        <rect x="12" y="12" width="96" height="96" rx="26" fill="url(#bench-body)" />
        <circle cx="60" cy="25" r="2.5" fill={light} />
      </svg>
      <button type="button" className="bench-press" onClick={onPress}>
        Press
      </button>
    </div>
  );
}
