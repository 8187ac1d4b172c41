import { themeProvider } from '@/theme/themeManager';

/** From flat to glossy, for the bands that a gloss doesn't lie in. */
export const segmentColors = ['#777777', '#8b8b8b', '#a0a0a0', '#b4b4b4', '#c9c9c9'];

export const activeSegmentColor = (): string => {
  const { components, selectedContent } = themeProvider.colors;
  return components?.gloss.activeSegmentColor ?? selectedContent.background;
};

export const finishLevelTextColor = (): string => {
  const { components, primary } = themeProvider.colors;
  return components?.gloss.sheenTextColor ?? primary.contentImportant;
};
