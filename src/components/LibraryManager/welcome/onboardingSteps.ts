/*
 * Holds the content of the welcome pages as plain data, in the order in which the swiper shows
 * them. The swiper puts its button on whichever entry is last, so a step added at the end takes
 * the button over. The texts are not looked up in the translations; only the contact address is
 * filled in from elsewhere.
 */
import type { ImageSourcePropType } from 'react-native';
import { deploymentNames } from '@/i18n/placeholders';
import { Features } from '@/res/Images';

export interface OnboardingStepContent {
  /**
   * Steps may share it, as the two on device accuracy do. Without it, the header follows the
   * picture directly.
   */
  title?: string;
  /**
   * Also serves as the React key of the page, so no two steps may have the same header.
   */
  header: string;
  /**
   * Joined into one text with an empty line between them: three entries give two gaps.
   */
  paragraphs: readonly string[];
  picture: ImageSourcePropType;
}

/**
 * Taken by position, so the order of the images decides which step gets which. The settings page
 * shows the first of them too.
 */
const [cloud, instruments, calibration, lab, manager] = Features.quilletCloud.onboarding;

/** English in every language. */
export const onboardingSteps: readonly OnboardingStepContent[] = [
  {
    header: 'What is Quillet Cloud?',
    paragraphs: [
      'Quillet is a product management system, with emphasis on color standards. ',
      'Digitize your color standards for color matching within this app.',
    ],
    picture: cloud,
  },
  {
    title: 'Device Accuracy',
    header: 'Choosing your Master Instrument',
    paragraphs: [
      'Link color standards to products through color insturments by Quillet.',
      "Before scanning, identify your customer's color instrument type(s).",
      'Contact Quillet when instrument becomes dirty.',
    ],
    picture: instruments,
  },
  {
    title: 'Device Accuracy',
    header: 'Master Instrument Calibration',
    paragraphs: [
      'After 20-30 continuous scans, wait 2 minutes to allow the instrument to cool down',
      'Place instrument on a flat surface of color standard, and use button to link the standard to your product',
      'Recommended calibration every 20 scans',
    ],
    picture: calibration,
  },
  {
    header: 'Creating a Color Lab',
    paragraphs: [
      'Environment at constant humidity and temperature (20˚C/69˚F)',
      'Allow color standards to acclimate to environment',
      'Minimize exposure of sunlight to color instruments and color standards',
      'Always keep color instruments connected to power, while digitizing color standards',
      `Contact us at ${deploymentNames.customer_service_address} for more assistance`,
    ],
    picture: lab,
  },
  {
    title: 'Library Manager',
    header: 'How It Works?',
    paragraphs: [
      'Setup your Product Library using Quillet Cloud.',
      'For efficient scanning, change your sorting order, and select your product to digitize color standard',
      'App uploads to Quillet Cloud immediately, while a strong internet connection is present',
    ],
    picture: manager,
  },
];
