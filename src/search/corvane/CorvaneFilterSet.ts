/*
 * Presents the service's books through the same interface as other filters, with a book's group as
 * the filter key and its title as the value. load() fills the books, and the remaining methods
 * work on the two lists in memory. Filters are made from books on demand, and a filter is led back
 * to its book by title alone, so titles have to be unique.
 */
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { FilterSet } from '@/color/FilterSet';
import { type CorvaneBook, CorvaneBridgeAPI } from './CorvaneBridgeAPI';

/**
 * Key and value have no translations of their own, so the translated fields repeat them.
 */
const toFilter = ({ title, info: { en } }: CorvaneBook): FilterDescriptor => ({
  k: en.group,
  kt: en.group,
  v: title,
  vt: title,
});

const contains = (text: string, part: string) => text.toLowerCase().includes(part.toLowerCase());

/** The books of the Corvane libraries, offered as filters. */
export class CorvaneFilterSet implements FilterSet {
  readonly isInspirationsFilterSet = false;

  constructor(
    /** In the order in which people know them. */
    public books: readonly CorvaneBook[] = [],
    /** In the order of their selection. */
    public selectedBooks: readonly CorvaneBook[] = [],
  ) {}

  async load(): Promise<void> {
    const { books } = await CorvaneBridgeAPI.fetchBooks();
    // An empty answer leaves the books as they were. The copy is needed because sort() changes its
    // array.
    if (books.length > 0) this.books = [...books].sort((a, b) => a.sortIndex - b.sortIndex);
  }

  /**
   * Both sets share the arrays at first. That works because the methods here replace an array
   * instead of changing it, so a selection in the clone doesn't show in the original.
   */
  clone(): CorvaneFilterSet {
    return new CorvaneFilterSet(this.books, this.selectedBooks);
  }

  get allFilters(): FilterDescriptor[] {
    return this.books.map(toFilter);
  }

  get availableFilters(): FilterDescriptor[] {
    return this.allFilters;
  }

  get selectedFilters(): FilterDescriptor[] {
    return this.selectedBooks.map(toFilter);
  }

  quickFilters(): FilterDescriptor[] {
    return this.allFilters;
  }

  titleTransformation(): 'none' {
    return 'none';
  }

  /**
   * Compares titles and not objects, so a selection still counts after load() has brought new book
   * objects.
   */
  isFilterSelected({ v }: FilterDescriptor): boolean {
    return this.selectedBooks.some(({ title }) => title === v);
  }

  /**
   * Any part of the title may match, in any case. The empty default is contained in every title
   * and thus gives all books.
   */
  availableFiltersWithSearchText(text = ''): FilterDescriptor[] {
    return this.allFilters.filter(({ v = '' }) => contains(v, text));
  }

  availableTranslatedFilterKeys(text = ''): string[] {
    // The groups of selected books are added even if the text hides those books, so their headings
    // don't vanish during typing. The Set removes repeated groups, and books without a group add
    // none.
    const shown = [...this.availableFiltersWithSearchText(text), ...this.selectedFilters];
    return [...new Set(shown.flatMap(({ kt }) => kt || []))];
  }

  availableFiltersForTranslatedKey(key: string, text = ''): FilterDescriptor[] {
    return this.availableFiltersWithSearchText(text).filter(
      ({ kt }) => kt?.toLowerCase() === key.toLowerCase(),
    );
  }

  /**
   * Changes this set and resolves to the same object; use clone() first where the old state must
   * remain.
   */
  toggleFilter(filter: FilterDescriptor): Promise<this> {
    return this.isFilterSelected(filter) ? this.deselectFilter(filter) : this.selectFilter(filter);
  }

  async selectFilter({ v }: FilterDescriptor): Promise<this> {
    const book = this.books.find(({ title }) => title === v);
    // A title that isn't among the loaded books is ignored. New books go to the end, which keeps
    // the order of selection.
    if (book) this.selectedBooks = [...this.selectedBooks, book];
    return this;
  }

  async deselectFilter({ v }: FilterDescriptor): Promise<this> {
    this.selectedBooks = this.selectedBooks.filter(({ title }) => title !== v);
    return this;
  }

  /**
   * Clears only the selection; the loaded books remain on offer.
   */
  async reset(): Promise<void> {
    this.selectedBooks = [];
  }
}
