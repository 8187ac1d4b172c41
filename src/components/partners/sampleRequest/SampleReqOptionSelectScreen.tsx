/*
 * Shows a list of choices from the route's params and reports the pick through the callback found
 * there. It returns no result by navigation and keeps no selection itself.
 */
import { useNavigation } from '@react-navigation/native';
import type { RouteParams } from '@/navigation/RouteParams';
import { themeProvider } from '@/theme/themeManager';
import { Checkmark } from '@/ui/icons/IconSet';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { OptionList, type OptionRowProps } from '../OptionList';
import { FieldRow } from './FieldRow';

type Params = RouteParams['SampleRequestOptionSelector'];

export function SampleReqOptionSelectScreen({ route }: { route: { params: Params } }) {
  const navigation = useNavigation();
  const { options, selectedOption, onOptionSelected } = route.params;
  return (
    <OuterWrapper withHeaderInset>
      <OptionList
        options={options}
        selectedOption={selectedOption}
        onSelect={(option) => {
          // Leaves first and reports afterwards. The form lies beneath in the stack and is still
          // mounted, so its callback can update state.
          navigation.goBack();
          onOptionSelected(option);
        }}
        Row={OptionRow}
      />
    </OuterWrapper>
  );
}

/**
 * The chosen row is marked by bold text, a checkmark and aria-checked, so it doesn't depend on
 * sight alone.
 */
const OptionRow = ({ option, isSelected, onPress }: OptionRowProps<Params['options'][number]>) => (
  <FieldRow
    accessibilityRole="radio"
    aria-checked={isSelected}
    label={option.title}
    bold={isSelected}
    onPress={onPress}
  >
    {isSelected && <Checkmark color={themeProvider.colors.primary.content} />}
  </FieldRow>
);
