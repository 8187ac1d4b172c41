interface Props<Value extends string> {
  legend: string;
  options: Record<Value, string>;
  value: Value | undefined;
  onChoose(value: Value): void;
}

/** A row of options of which one holds. */
export function Choice<Value extends string>({ legend, options, value, onChoose }: Props<Value>) {
  return (
    <fieldset className="bench-choice">
      <legend>{legend}</legend>
      {(Object.keys(options) as Value[]).map((option) => (
        <button key={option} type="button" aria-pressed={option === value} onClick={() => onChoose(option)}>
          {options[option]}
        </button>
      ))}
    </fieldset>
  );
}
