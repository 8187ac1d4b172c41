import type { subscriptionsForSectionList } from '@/search/subscriptionsForSectionList';
import { packageSubtitle } from '@/ui/packageSubtitle';

type Sections = ReturnType<typeof subscriptionsForSectionList>;

/** Keeps the packages whose name, customer or subtitle contains the query. */
export function filterPackages(sections: Sections, query: string): Sections {
  const wanted = query.trim().toLowerCase();
  if (!wanted) return sections;
  return sections
    .map(({ key, data }) => ({
      key,
      data: data.filter((item) =>
        [item.package_name, packageSubtitle(item), item.theme?.customer_name].some((text) =>
          text?.toLowerCase().includes(wanted),
        ),
      ),
    }))
    .filter(({ data }) => data.length > 0);
}
