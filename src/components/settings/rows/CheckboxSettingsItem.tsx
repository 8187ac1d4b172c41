/*
 * Draws a setting that is either on or off, with the description below the title. It holds no
 * state: `onPress` has to change the value, and `checked` brings it back.
 */
import { ItemContainer, ItemDesc, ItemTitle, ItemTitleRow } from './itemPrimitives';
import { RadioMark } from './RadioMark';

interface CheckboxSettingsItemProps {
  title: string;
  desc?: string;
  checked: boolean;
  onPress: () => void;
}

export const CheckboxSettingsItem = ({ title, desc, checked, onPress }: CheckboxSettingsItemProps) => (
  <ItemContainer border accessibilityRole="checkbox" aria-checked={checked} onPress={onPress}>
    <ItemTitleRow>
      <ItemTitle>{title}</ItemTitle>
      <RadioMark isSelected={checked} />
    </ItemTitleRow>
    {desc ? <ItemDesc>{desc}</ItemDesc> : null}
  </ItemContainer>
);
