interface Props {
  /** What it lies on. */
  color: string;
  light: 'off' | 'awake' | 'connected';
  onPress(): void;
}

const lights = { off: '#4a4c50', awake: '#f2f2f0', connected: '#4da3ff' };

/** The instrument from above, on its surface. */
export function InstrumentDrawing({ color, light, onPress }: Props) {
  return (
    <div className="bench-drawing" style={{ background: color }}>
      <svg viewBox="0 0 120 120" aria-hidden="true">
        <defs>
          <linearGradient id="bench-body" x1="0" y1="0" x2="1" y2="1">
            <stop offset="0" stopColor="#4b4d52" />
            <stop offset="1" stopColor="#1d1e21" />
          </linearGradient>
        </defs>
        <rect x="12" y="14" width="96" height="96" rx="26" fill="#0003" />
        <rect x="12" y="10" width="96" height="96" rx="26" fill="url(#bench-body)" />
        <rect x="12.5" y="10.5" width="95" height="95" rx="25.5" fill="none" stroke="#fff2" />
        <circle cx="60" cy="24" r="2.5" fill={lights[light]} />
      </svg>
      <button type="button" onClick={onPress}>
        Press
      </button>
    </div>
  );
}
