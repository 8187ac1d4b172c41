/*
 * Lets the user lay the instrument on a known sample or on any color. Both ways report a
 * `SurfaceInput`, a sample's name or the text of the color field, and `surfaceHex` turns either
 * into the color that the screen shows.
 */
import { Spectrum } from '@/color-science/Spectrum';
import { toCurveJSON } from '../../simulator/measure';
import { readSurface, type SurfaceInput } from '../../simulator/surface';
import { surfaceSamples } from '../../simulator/surfaceSamples';

const names = Object.keys(surfaceSamples);

/** How a screen shows the surface. */
export const surfaceHex = (surface: SurfaceInput): string =>
  Spectrum.fromJSON(toCurveJSON(readSurface(surface).curveOf('')))
    .toLab('D65')
    .hex();

interface Props {
  surface: SurfaceInput;
  onChoose(surface: SurfaceInput): void;
}

export function SurfacePicker({ surface, onChoose }: Props) {
  // Undefined for a surface that is no sample. With "brown" the legend says "brown" and its button
  // is pressed; with a free color such as "#3366cc" the legend shows a hex value and the color
  // field is marked as chosen.
  const name = names.find((known) => known === surface);
  return (
    <fieldset className="bench-surfaces">
      <legend>Lies on: {name ?? surfaceHex(surface)}</legend>
      <div>
        {names.map((known) => (
          <button
            key={known}
            type="button"
            title={known}
            aria-label={known}
            aria-pressed={known === name}
            style={{ background: surfaceHex(known) }}
            onClick={() => onChoose(known)}
          />
        ))}
        <input
          type="color"
          title="Any other color"
          className={name ? 'bench-any' : 'bench-any bench-chosen'}
          value={surfaceHex(surface)}
          onChange={({ target }) => onChoose(target.value)}
        />
      </div>
    </fieldset>
  );
}
