/*
 * Builds the record of an edition that rates matches by their delta E and puts the difference into
 * fixed English words on the compare page.
 */
import { Features } from '@/res/Images';
import { norvetteColors } from '../colors/norvetteColors';
import { ColorMatchRatingStyle, ShowCurvesMode } from '../Theme';
import { deltaEText } from './deltaEText';
import type { Edition } from './Edition';

/**
 * The bands rise, and each leaves out its own limit: 1 is a 'Good Match', 2.25 an 'Inspect Match',
 * and 3.5 falls past the last band to 'Bad Match'. A new band has to go in by its limit, or an
 * earlier one would hide it.
 */
export const norvette = (): Edition => ({
  colors: norvetteColors(),
  images: { bannerLogo: Features.norvette.banner },
  options: {
    allowedHardware: ['color_zephor_2', 'color_zephor_3', 'brantix_3'],
    defaultHardware: 'color_zephor_2',
    deviceNames: { color_zephor_2: 'Color Zephor 2' },
    matchResults: {
      starRatingStyle: ColorMatchRatingStyle.DeltaE,
      enableMetamerism: true,
      withoutInspirations: true,
    },
    productDetails: {
      style: 'basic',
      showCurves: ShowCurvesMode.ShowWhenUsingBrantixDevice,
      showDirectionIndicators: true,
      coordinatingColorsTabStyle: 'none',
    },
    scanDetails: { hideGloss: true },
    comparePage: {
      style: 'modern_v3',
      detail_style: 'menu',
      // The partner's own terms, English in every language.
      colorDiffTexts: (deltaE) =>
        deltaEText(
          deltaE,
          [
            [1, 'Quality Match'],
            [2.25, 'Good Match'],
            [3.5, 'Inspect Match'],
          ],
          'Bad Match',
        ),
    },
    saving: { showNewFolderInList: true },
    showContact: true,
  },
});
