import { strings } from '@/i18n/strings';
import { themeProvider } from '@/theme/themeManager';
import type { GlowColor } from './DeviceGlow';

/** What the light of an instrument shows, and the page that helps then. */
export interface LightChoice {
  selection: string;
  /** Nothing when it is dark. */
  glow?: GlowColor;
  borderColor: string;
  label: string;
  page: 'ConnectivityAndPermissionsCheck' | 'BatteryChargingHelp';
}

const blinking = (glow: GlowColor, borderColor: string): LightChoice => ({
  selection: `device_blinking_${glow}`,
  glow,
  borderColor,
  label: ` Device is blinking\n${glow}`,
  page: glow === 'red' ? 'BatteryChargingHelp' : 'ConnectivityAndPermissionsCheck',
});

const blinkingBlue = blinking('blue', '#00C0FF');

const unresponsive = (label: string): LightChoice => ({
  selection: 'device_unresponsive',
  borderColor: themeProvider.colors.primary.content,
  label: ` ${label}`,
  page: 'BatteryChargingHelp',
});

/** English in every language. */
export const lightChoices = (): LightChoice[] => [
  blinking('green', 'green'),
  blinkingBlue,
  blinking('red', 'red'),
  unresponsive('Device is unresponsive'),
];

/** The first generation has one light only. */
export const firstGenerationChoices = (): LightChoice[] => [
  { ...blinkingBlue, label: ` ${strings.color_sensor.device_blinking_blue}` },
  unresponsive(strings.color_sensor.device_unresponsive),
];
