import { useNavigation } from '@react-navigation/native';
import { FlatList, StyleSheet } from 'react-native';
import type { RouteParams } from '@/navigation/RouteParams';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Checkmark } from '@/ui/icons/IconSet';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { FieldRow } from './FieldRow';

type Params = RouteParams['SampleRequestOptionSelector'];

export function SampleReqOptionSelectScreen({ route }: { route: { params: Params } }) {
  const navigation = useNavigation();
  const { options, selectedOption, onOptionSelected } = route.params;
  return (
    <OuterWrapper withHeaderInset>
      <FlatList
        data={options}
        keyExtractor={({ id }) => id}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => {
          const isSelected = item.id === selectedOption?.id;
          return (
            <FieldRow
              accessibilityRole="radio"
              aria-checked={isSelected}
              label={item.title}
              bold={isSelected}
              onPress={() => {
                navigation.goBack();
                onOptionSelected(item);
              }}
            >
              {isSelected && <Checkmark color={themeProvider.colors.primary.content} />}
            </FieldRow>
          );
        }}
      />
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({ list: { paddingBottom: verticalScale(40) } });
