/*
 * Shows the products of one library with search, sorting and scanning. An OpenLibrary holds the
 * question, the products read so far and the chosen colour; this component subscribes to it and
 * sends each change of search or sorting back through ask. What it shows follows from the outcome
 * of that question together with the state of the first download. The list is kept back while that
 * download runs and no product has come yet.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState, useSyncExternalStore } from 'react';
import { useRootState } from '@/app/hooks/useRootState';
import { FailureNotice } from '@/components/productViews/FailureNotice';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import type { ProductSortKey } from '@/datastore/library/productQuery';
import { helpers } from '@/i18n/helpers';
import { strings } from '@/i18n/strings';
import { useHeaderOverPage } from '@/ui/header/useHeaderOverPage';
import { TextSearchInput } from '@/ui/inputs/TextSearchInput';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { IncompatibleSensorOverlay } from '../digitizing/IncompatibleSensorOverlay';
import { LibrarySectionHeader } from '../LibrarySectionHeader';
import { SortBar } from '../SortBar';
import { useWaitingCounts } from '../useWaitingCounts';
import { OpenLibrary } from './OpenLibrary';
import { ProductListComponent } from './ProductListComponent';
import { ProductListFooter } from './ProductListFooter';
import { useFirstDownload } from './useFirstDownload';
import { useLibraryNotices } from './useLibraryNotices';

const sortItems: { value: ProductSortKey; name: string }[] = [
  { value: 'updated_at', name: 'Last Modification' },
  { value: 'name', name: 'Product Name' },
  { value: 'code', name: 'Product Code' },
  { value: 'vendor_order', name: 'Vendor Order' },
];

export function LibraryProducts({ group }: { group: ProductGroup }) {
  const navigation = useNavigation();
  const headerHeight = useHeaderOverPage();
  // Made once per mounting, since it holds the open product and its chosen colour. A different
  // group needs a new mounting, because a changed prop does not replace it.
  const [library] = useState(() => new OpenLibrary(group.dbid));
  // Both are arrow properties and can be passed without binding. The snapshot stays the same
  // object until something changes, as useSyncExternalStore requires; a fresh object at each call
  // would render without end.
  const view = useSyncExternalStore(library.subscribe, library.snapshot);
  const { question, outcome, selection } = view;
  const [isSearching, setSearching] = useState(false);
  const model = useRootState(({ device }) => device.connectedDeviceInfo?.model.version);
  const waitingCount = useWaitingCounts().get(group.dbid);
  const firstDownload = useFirstDownload(library, group, view);
  // As soon as one product has been read, the list appears, even if the download goes on.
  const isAwaited = firstDownload?.state === 'searching' && view.productCount === 0;
  useLibraryNotices(library, group);

  useEffect(() => {
    void library.ask();
    const toggleSearch = () => {
      // Toggled from the previous value, because this function is made once by the effect and
      // would otherwise keep seeing the first isSearching.
      setSearching((wasSearching) => !wasSearching);
      // Opening and closing the field both go back to all products, so no hidden search text
      // narrows the list.
      void library.ask({ searchString: '' });
    };
    // As a route parameter the function can be reached from outside this component.
    navigation.setParams({ search: toggleSearch });
  }, [library, navigation]);

  function search(searchString: string) {
    // Asking again closes the open product and empties the list, so an unchanged text must not do
    // it.
    if (searchString !== question.searchString) void library.ask({ searchString });
  }

  // The footer's isWhole needs both conditions. Of 120 products, the first 100 are read at once,
  // so isAllRead is false although the count is reached; a search with 5 hits is all read, but 5
  // is less than 120.
  return (
    <OuterWrapper style={{ paddingTop: headerHeight }}>
      <IncompatibleSensorOverlay model={model}>
        {isSearching && <TextSearchInput wildCard="*" onSearch={search} onClear={() => search('')} />}
        <SortBar
          items={sortItems}
          sortableValue={question.sortKey}
          sortDirection={question.dir}
          handleSort={(sortKey, dir) => void library.ask({ sortKey, dir })}
        />
        <LibrarySectionHeader note={waitingCount ? helpers.productsToUpload(waitingCount) : undefined}>
          {group.name}
        </LibrarySectionHeader>
        {(isAwaited || outcome.state === 'searching') && (
          <PageLoadingView text={strings.library_manager.loading_products} />
        )}
        {outcome.state === 'failed' && (
          <FailureNotice error={outcome.error} onRetry={() => void library.ask()} />
        )}
        {!isAwaited && outcome.state === 'found' && (
          <ProductListComponent
            library={library}
            group={group}
            products={outcome.results}
            selection={selection}
            footer={
              <ProductListFooter
                group={group}
                firstDownload={firstDownload}
                isWhole={view.isAllRead && view.productCount >= group.product_count}
                hasNoHits={question.searchString !== '' && view.productCount === 0}
              />
            }
          />
        )}
      </IncompatibleSensorOverlay>
    </OuterWrapper>
  );
}
