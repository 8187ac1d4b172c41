import type { ImageSourcePropType } from 'react-native';
import { strings } from '@/i18n/strings';
import { Brands, Icons, Misc, OnboardingImages } from '@/res/Images';

/** One getting-started page: a picture, and mostly the feature that it shows. */
export interface OnboardingStep {
  imageSrc: ImageSourcePropType;
  feature?: OnboardingFeature;
}

export interface OnboardingFeature {
  icon: ImageSourcePropType;
  title: string;
  header: string;
  text: string;
}

const features = () => ({
  colorMatch: {
    icon: Misc.colorMatchIcon,
    title: strings.page_titles.color_match,
    header: strings.onboarding.scan_and_match_header,
    text: strings.onboarding.scan_and_match_text,
  },
  filters: {
    icon: OnboardingImages.filters,
    title: strings.page_titles.filters,
    header: strings.onboarding.filter_results_header,
    text: strings.onboarding.filter_results_text,
  },
  compare: {
    icon: Misc.compareIcon,
    title: strings.page_titles.compare,
    header: strings.onboarding.compare_colors_header,
    text: strings.onboarding.compare_colors_text,
  },
  savedColors: {
    icon: Icons.savedColors,
    title: strings.page_titles.saved_colors,
    header: strings.onboarding.create_share_colors_headers,
    text: strings.onboarding.create_share_colors_text,
  },
  settings: {
    icon: Icons.hamburger,
    title: strings.settings.settings,
    header: strings.onboarding.settings_header,
    text: strings.onboarding.settings_text,
  },
});

const defaultSteps = (compareImage: ImageSourcePropType): OnboardingStep[] => {
  const { colorMatch, filters, compare, savedColors, settings } = features();
  return [
    { imageSrc: OnboardingImages.step1, feature: colorMatch },
    { imageSrc: OnboardingImages.step2, feature: filters },
    { imageSrc: compareImage, feature: compare },
    { imageSrc: OnboardingImages.step4, feature: savedColors },
    { imageSrc: OnboardingImages.step5, feature: settings },
  ];
};

/** Built anew for each drawing, so that the texts are there. */
export const onboardingSteps = {
  withCurves: () => defaultSteps(OnboardingImages.step3),

  withoutCurves: () => defaultSteps(OnboardingImages.curvelessCompare),

  colorZephor(): OnboardingStep[] {
    const { colorMatch, filters, compare, savedColors, settings } = features();
    const { cz1, cz2, cz3, cz4, cz5 } = OnboardingImages.colorZephor;
    return [
      { imageSrc: cz1, feature: colorMatch },
      { imageSrc: cz2, feature: compare },
      { imageSrc: cz3, feature: filters },
      { imageSrc: cz4, feature: savedColors },
      { imageSrc: cz5, feature: settings },
    ];
  },

  pelmont(): OnboardingStep[] {
    const { colorMatch, compare, savedColors, settings } = features();
    const { step1, step2, step3, step4 } = OnboardingImages.vandrel;
    return [
      { imageSrc: step1, feature: colorMatch },
      { imageSrc: step2, feature: compare },
      { imageSrc: step3, feature: savedColors },
      { imageSrc: step4, feature: settings },
    ];
  },

  daxmoor(): OnboardingStep[] {
    const { step1, step2, step3 } = OnboardingImages.daxmoor;
    return [
      {
        imageSrc: step1,
        feature: {
          icon: Misc.daxmoorLogoIcon,
          title: strings.page_titles.daxmoor_color_search,
          header: strings.onboarding.scan_and_search_daxmoor_header,
          text: strings.onboarding.scan_and_search_daxmoor_text,
        },
      },
      {
        imageSrc: step2,
        feature: {
          icon: Icons.scanHistory,
          title: strings.inspection.scan_history,
          header: strings.onboarding.recall_saved_colors_header,
          text: strings.onboarding.recall_saved_colors_text,
        },
      },
      {
        imageSrc: step3,
        feature: { ...features().settings, text: strings.onboarding.settings_text_daxmoor },
      },
    ];
  },

  kelvor(): OnboardingStep[] {
    const { step1, step2, step3, step4, step5 } = Brands.kelvor.walkthrough;
    return [step1, step2, step3, step4, step5].map((imageSrc) => ({ imageSrc }));
  },
};
