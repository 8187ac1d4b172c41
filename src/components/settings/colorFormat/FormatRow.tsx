import { ChoiceRow, type ChoiceRowProps } from '../rows/ChoiceRow';

/** One colour format, here and in the settings of a quality-control job. */
export const FormatRow = ({ title, selected, onPress }: Omit<ChoiceRowProps, 'desc'>) => (
  <ChoiceRow title={title} selected={selected} onPress={onPress} />
);
