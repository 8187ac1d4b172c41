/**
 * Draws labelled buttons from a record of options and reports the key of the one clicked. The
 * caller holds the value, so a click alone marks nothing.
 */
interface Props<Option extends string> {
  legend: string;
  options: Record<Option, string>;
  value?: string | number;
  /**
   * Also called for the option that already holds, which lets a caller treat a second click as
   * taking it back.
   */
  onChoose(option: Option): void;
}

/** A row of options of which at most one holds. */
export function Choice<Option extends string>({ legend, options, value, onChoose }: Props<Option>) {
  return (
    <fieldset className="bench-choice">
      <legend>{legend}</legend>
      {(Object.keys(options) as Option[]).map((option) => (
        <button key={option} type="button" aria-pressed={option === value} onClick={() => onChoose(option)}>
          {options[option]}
        </button>
      ))}
    </fieldset>
  );
}
