import { Spectrum } from '@/color-science/Spectrum';
import { toCurveJSON } from '../../simulator/measure';
import { readSurface, type SurfaceInput } from '../../simulator/surface';
import { surfaceSamples } from '../../simulator/surfaceSamples';

const names = Object.keys(surfaceSamples);

/** The colour of a surface on the screen. */
export const toHex = (surface: SurfaceInput): string =>
  Spectrum.fromJSON(toCurveJSON(readSurface(surface).curveOf('')))
    .toLab('D65')
    .hex();

interface Props {
  surface: SurfaceInput;
  onChoose(surface: SurfaceInput): void;
}

export function SurfacePicker({ surface, onChoose }: Props) {
  const isOwnColor = typeof surface !== 'string' || !names.includes(surface);
  return (
    <fieldset className="bench-surfaces">
      <legend>It lies on</legend>
      {names.map((name) => (
        <button
          key={name}
          type="button"
          title={name}
          aria-pressed={name === surface}
          style={{ background: toHex(name) }}
          onClick={() => onChoose(name)}
        />
      ))}
      <label className={isOwnColor ? 'bench-chosen' : ''} title="Any other color">
        <input type="color" value={toHex(surface)} onChange={(event) => onChoose(event.target.value)} />
      </label>
      <output>{typeof surface === 'string' ? surface : 'own surface'}</output>
    </fieldset>
  );
}
