/*
 * Builds one line such as "45/0 M2 · D65 10° · sRGB" from the color's Lab and the user's chosen
 * format. Each possible part is either a text or falsy; the falsy ones are filtered out and the
 * rest joined. Hidden values, or a line without parts, draw nothing.
 */
import { appEnvironment } from '@/app/environment';
import { useCMYKProfileAndIntent, useColorMode, useHideScanValues } from '@/app/hooks/storeHooks';
import { useProductColor } from '@/app/hooks/useProductColor';
import { BatchedLabColor } from '@/color/BatchedLabColor';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { IllObsString } from '@/color/IllObsString';
import { isColorZephor1Scan } from '@/color/items/scanModel';
import { type ColorFormat, colorFormatTitle, formatUsesConditions } from '@/color/readout/colorFormats';
import type { Lab } from '@/color-science/Lab';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '../text/Text';
import { useCmykProfileName } from './useCmykProfileName';

/** The values alone don't tell which of these they are. */
const namedFormats: ColorFormat[] = ['rgb', 'adobe_rgb', 'oklab', 'oklch'];

/**
 * Only a Lab that carries a batch can tell its measurement mode; any other gives null, which the
 * filter drops.
 */
const modeOf = (lab: Lab | undefined) =>
  lab instanceof BatchedLabColor
    ? appEnvironment().measurementModes.getDisplayableMeasurementModeText(lab.batch)
    : null;

/** Tells under which conditions and in which color space the values of a color stand. */
export function MeasurementModeText({ productForSearch }: { productForSearch: ColorWrapper }) {
  // All hooks stand before the first return, as React needs the same hooks in the same order at
  // each drawing. That is also why the profile hook is called for other formats, with undefined.
  const areScanValuesHidden = useHideScanValues();
  const format = useColorMode();
  const [profile] = useCMYKProfileAndIntent();
  const profileName = useCmykProfileName(format === 'cmyk' ? profile : undefined);
  const { conHex, lab } = useProductColor(productForSearch);

  const { productDetails } = themeProvider.options;
  if (areScanValuesHidden || productDetails?.hideProductColorValues) return null;
  if (isColorZephor1Scan(productForSearch.selectedColor())) return null;

  // Without a Lab the first two parts fall away, and CMYK is named plainly as long as its profile
  // has no name.
  const text = [
    modeOf(lab),
    lab && formatUsesConditions(format) && IllObsString(lab.illuminant, lab.observer),
    namedFormats.includes(format) && colorFormatTitle(format),
    format === 'cmyk' && (profileName || 'CMYK'),
  ]
    .filter(Boolean)
    .join(' · ');
  return text ? (
    <Text textSize={themeProvider.textSizes.small} fontWeight="600" color={conHex}>
      {text}
    </Text>
  ) : null;
}
