/*
 * Offers title components that read their text on each render, and through `NavTitle` let a
 * route's own title go first.
 */
import { strings } from '@/i18n/strings';
import { NavTitle } from './NavTitle';

/** The main pages' headers as plain titles. */
export const titleHeaders = {
  MatchPageHeader: () => <NavTitle title={strings.page_titles.color_match} />,
  DudururPageHeader: () => <NavTitle title={strings.page_titles.inspirations} />,
  ComparePageHeader: () => <NavTitle title={strings.page_titles.compare} />,
  PalettesPageHeader: () => <NavTitle title={strings.page_titles.saved_colors} />,
};
