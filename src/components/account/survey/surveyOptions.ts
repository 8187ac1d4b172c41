/*
 * Lists the answers offered for the two questions, each as a stored value with a function for its
 * label. "Other" closes both lists.
 */
import { strings } from '@/i18n/strings';

export const OTHER_OPTION_VALUE = 'other';

export interface SurveyOption {
  value: string;
  label: () => string;
}

const other: SurveyOption = { value: OTHER_OPTION_VALUE, label: () => strings.help.other };

/**
 * Each value is also part of a translation key, such as `industry_ink_printing_packaging`, so
 * renaming one needs a matching key in `strings`. `as const` keeps the literal types that let the
 * compiler check this.
 */
const industries = [
  'paint_coatings_color_retail',
  'ink_printing_packaging',
  'textiles_apparel_soft_goods',
  'plastics_materials_manufactured_goods',
  'architecture_design_construction',
] as const;

const useCases = ['identify_colors', 'save_manage_colors', 'quality_control', 'product_design'] as const;

export const INDUSTRY_OPTIONS: SurveyOption[] = [
  ...industries.map((value) => ({
    value,
    label: () => strings.personalization_survey[`industry_${value}`],
  })),
  other,
];

export const USE_CASE_OPTIONS: SurveyOption[] = [
  ...useCases.map((value) => ({ value, label: () => strings.personalization_survey[`use_${value}`] })),
  other,
];
