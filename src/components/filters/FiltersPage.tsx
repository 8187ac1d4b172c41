/*
 * Looks up what a list stored for the filters page under the route's filterContext and hands it to
 * the page that fits the edition.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { themeManager } from '@/theme/themeManager';
import { BasicFiltersPage } from './BasicFiltersPage';
import { filterParamsRegistry } from './filterParams';
import { LegacyFiltersPage } from './LegacyFiltersPage';

const { isPelmont, isFalcrest, isDaxmoor } = themeManager;
/**
 * Chosen once when the module loads, so the component type stays the same between renders.
 */
const Page = isPelmont || isFalcrest || isDaxmoor ? LegacyFiltersPage : BasicFiltersPage;

export function FiltersPage() {
  const context = useNavigationParam<string>('filterContext') ?? '';
  // An unknown key yields an empty object, so filterSet is undefined and nothing is drawn.
  const { filterSet, ...params } = filterParamsRegistry.get(context) ?? {};
  return filterSet && CurrentUser.active_subscription ? <Page filterSet={filterSet} {...params} /> : null;
}
