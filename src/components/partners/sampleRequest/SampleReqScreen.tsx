/*
 * Draws a card for each steel and the address fields below, all fed by useSampleRequest. The
 * submit button sits in the header, outside this component, so the form passes it a function
 * through the route's params. Field labels tie the form together: they key the values, the input
 * refs and the drawn rows, and so must be unique across both field lists.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, type TextInputInstance } from 'react-native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { verticalScale } from '@/theme/scaling';
import { AppScrollView } from '@/ui/AppScrollView';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { SampleCard } from './SampleCard';
import { SelectionField } from './SelectionField';
import { AddrFields, Countries, ExtraFields, isCountryField, type SampleField } from './sampleFields';
import { TextField } from './TextField';
import { useSampleRequest } from './useSampleRequest';

/** Orders samples of steels. */
export function SampleReqScreen() {
  // Checked out here so that SampleForm can call its hooks with a list that is surely there.
  const wrappers = useNavigationParam<ColorWrapper[]>('wrappers');
  return wrappers ? <SampleForm wrappers={wrappers} /> : null;
}

const countryOptions = Countries.map((country) => ({ title: country, id: country }));

function SampleForm({ wrappers }: { wrappers: readonly ColorWrapper[] }) {
  const navigation = useNavigation();
  const { samples, changeSample, values, setValue, isSubmitting, submit } = useSampleRequest(wrappers);
  // Sees the values of the latest render. With a plain function the header would keep the submit
  // of the first one, and with submit as a dependency the effect could set params again and again.
  const onSubmitPress = useEffectEvent(() => void submit());
  useEffect(() => navigation.setParams({ handleSampleReqSubmit: () => onSubmitPress() }), [navigation]);
  const inputs = useRef<Record<string, TextInputInstance | null>>({});

  // Has to stay below the hooks. The inputs unmount meanwhile, but the values live in the hook
  // above and survive.
  if (isSubmitting) return <PageLoadingView text="Just a moment. Submitting your request." />;

  // A function that returns elements, not a component: a component defined here would be a new
  // type on each render, and the inputs would remount and lose focus. Return moves from Email on
  // to Project Number, while Notes has no next field.
  const drawField = (field: SampleField, next?: SampleField) => {
    const { label } = field;
    const value = values[label] ?? '';
    return isCountryField(field) ? (
      <SelectionField
        key={label}
        label={label}
        value={value}
        options={countryOptions}
        selectedOption={countryOptions.find(({ id }) => id === value)}
        onOptionSelected={({ id }) => setValue(label, id)}
      />
    ) : (
      <TextField
        key={label}
        {...field}
        ref={(input) => {
          // React passes null when the input unmounts, hence the optional call on focus.
          inputs.current[label] = input;
        }}
        value={value}
        setValue={(text) => setValue(label, text)}
        onSubmitEditing={() => next && inputs.current[next.label]?.focus()}
      />
    );
  };

  return (
    <OuterWrapper withHeaderInset>
      <AppScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        {wrappers.map((wrapper, index) => (
          <SampleCard
            // The same steel may have been saved twice, and the list stays as it was handed over.
            // biome-ignore lint/suspicious/noArrayIndexKey: see above
            key={index}
            wrapper={wrapper}
            options={samples[index]}
            onChange={(change) => changeSample(index, change)}
          />
        ))}
        <SectionHeader align="left" title="Shipping Address" />
        {AddrFields.map((field, index) => drawField(field, AddrFields[index + 1] ?? ExtraFields[0]))}
        <SectionHeader align="left" title="Additional Info" />
        {ExtraFields.map((field, index) => drawField(field, ExtraFields[index + 1]))}
      </AppScrollView>
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({ form: { paddingBottom: verticalScale(312) } });
