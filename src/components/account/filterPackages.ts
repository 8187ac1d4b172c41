import type { subscriptionsForSectionList } from '@/search/packages/subscriptionsForSectionList';
import { packageSubtitle } from '@/ui/packageSubtitle';

type Sections = ReturnType<typeof subscriptionsForSectionList>;

/** Keeps the packages whose name, customer or subtitle contains the query, and the sections that have any. */
export function filterPackages(sections: Sections, query: string): Sections {
  const wanted = query.trim().toLowerCase();
  return sections
    .map(({ key, data }) => ({
      key,
      data: data.filter((item) =>
        // The service names some packages with null.
        [item.package_name, packageSubtitle(item), item.theme?.customer_name].some((text) =>
          (text ?? '').toLowerCase().includes(wanted),
        ),
      ),
    }))
    .filter(({ data }) => data.length > 0);
}
