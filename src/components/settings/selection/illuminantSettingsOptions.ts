/*
 * Builds the params for the list in which the standard illuminant is chosen. The caller gives the
 * current illuminant and the handler for a press; the footer depends on the edition's default.
 */
import type { Illuminant } from '@/color-science/conditions';
import { strings } from '@/i18n/strings';
import { themeProvider } from '@/theme/themeManager';
import type { SelectionRow, SingleSelectionParams } from './SingleSelectionParams';

/**
 * The order here is the order on the screen. Each entry also forms the key of its description, as
 * 'D50' gives `illumninant_desc_D50`, so a new one needs a text under such a key.
 */
const offered = ['A', 'D65', 'D50', 'F2', 'F7'] as const;

interface IlluminantChoice {
  illuminantMode: Illuminant;
  onPress(row: SelectionRow<Illuminant>): unknown;
}

export const illuminantSettingsOptions = ({
  illuminantMode,
  onPress,
}: IlluminantChoice): SingleSelectionParams<Illuminant> => ({
  title: strings.settings.std_illuminant,
  footer: illuminantDescription(),
  data: offered.map((id) => ({
    id,
    title: id,
    desc: strings.color_sensor[`illumninant_desc_${id}`],
    selected: id === illuminantMode,
  })),
  onPressItem: onPress,
});

/** Names the one that the edition begins with. */
export const illuminantDescription = (): string =>
  themeProvider.options.defaultIlluminant === 'D50'
    ? strings.settings.std_illuminant_desc_for_zephor_class_devices
    : strings.settings.std_illuminant_desc;
