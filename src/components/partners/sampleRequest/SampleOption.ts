/**
 * Types a list of choices and the callback that receives the pick.
 */
interface SampleOption {
  title: string;
  id: string;
}

export interface SampleOptionParams {
  options: readonly SampleOption[];
  selectedOption?: SampleOption;
  onOptionSelected: (option: SampleOption) => void;
}
