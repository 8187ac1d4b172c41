import type { AgreementZone } from '@/instrument/averaging/computeAgreement';

/** Averaging looks the same in every edition. */
export const averagingColors = {
  accent: '#3d7ec9',
  /** On which the accent can't be read well. */
  accentOnDark: '#5aa0ee',
  sheet: '#141416',
  control: '#23232a',
  content: '#ffffff',
  contentSubtle: '#a9a9b2',
};

export const zoneColors: Record<AgreementZone, string> = {
  agree: '#76c948',
  varied: '#f0a93a',
  rescan: '#e8493f',
};
