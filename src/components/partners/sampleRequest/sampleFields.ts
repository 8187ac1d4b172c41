/*
 * Lists the fields of the request form in the order in which they are drawn and stepped through.
 * Labels are also the keys of the entered values, so a changed label changes the key. Each country
 * serves as title and id alike, and its text is what gets stored.
 */
import type { TextInputProps } from 'react-native';

export interface SampleField extends Pick<TextInputProps, 'keyboardType' | 'autoCapitalize'> {
  label: string;
}

const emailField: SampleField = { label: 'Email:', keyboardType: 'email-address', autoCapitalize: 'none' };
/**
 * Kept as a constant because isCountryField compares with this very object.
 */
const countryField: SampleField = { label: 'Country:' };

/** Where the samples go. */
export const AddrFields: readonly SampleField[] = [
  { label: 'Attn:' },
  { label: 'Company:' },
  { label: 'Role:' },
  { label: 'Address Line 1:' },
  { label: 'Address Line 2:' },
  { label: 'City:' },
  { label: 'County:' },
  { label: 'Postcode:', autoCapitalize: 'characters' },
  countryField,
  { label: 'Phone:', keyboardType: 'phone-pad' },
  emailField,
];

/** What they are for. */
export const ExtraFields: readonly SampleField[] = [
  { label: 'Project Number:' },
  { label: 'Final Application:' },
  { label: 'Technical Contact:' },
  { label: 'Notes:' },
];

/**
 * Compares by identity: a copy such as { ...field } would be drawn as a text field.
 */
export const isCountryField = (field: SampleField) => field === countryField;
/**
 * Lets code find the email among the values without repeating its label.
 */
export const emailLabel = emailField.label;

/** Those that the firm sends samples to: its home markets, then the others. */
export const Countries: readonly string[] = [
  'Austria',
  'Belgium',
  'Czech Republic',
  'Denmark',
  'Estonia',
  'Finland',
  'France',
  'Germany',
  'Hungary',
  'Latvia',
  'Lithuania',
  'Luxembourg',
  'Netherlands',
  'Norway',
  'Poland',
  'Republic of Ireland',
  'Slovakia',
  'Slovenia',
  'Sweden',
  'Switzerland',
  'UK',
  'Albania',
  'Bosnia & Herzegovina',
  'Bulgaria ',
  'Croatia',
  'Greece',
  'Italy',
  'Macedonia',
  'Montenegro',
  'Portugal',
  'Romania',
  'Serbia',
  'Spain',
];
