import { currentSession } from '@/account/currentSession';
import { Lab } from '@/color-science/Lab';
import { NoDatabase } from '@/datastore/file/NoDatabase';
import { LibraryDataStore } from '@/datastore/library/LibraryDataStore';
import type { LibraryProduct } from '@/datastore/library/LibraryProduct';
import { ProductCompositionDetail } from '@/datastore/library/ProductCompositionDetail';
import type { ProductSortKey } from '@/datastore/library/productQuery';
import { resultsOf, type SearchOutcome } from '@/search/SearchOutcome';
import { enteredBy } from '../enteredBy';
import type { SortDirection } from '../SortBar';

interface Question {
  sortKey: ProductSortKey;
  dir: SortDirection;
  /** As the search field gives it, with its "*"; empty for all products. */
  searchString: string;
}

/** A colour of a product, with the product as it was at that moment. */
export interface ScanTarget {
  product: LibraryProduct;
  detail: ProductCompositionDetail;
}

export interface LibraryView {
  question: Question;
  /** The products that were read so far. */
  outcome: SearchOutcome<readonly LibraryProduct[]>;
  /** How many there are, read or not. */
  productCount: number;
  isAllRead: boolean;
  /** The product that is open, by its id, and its chosen colour, by its key. */
  selection?: { product: string; detail: number };
}

/** Products are large, and only a few of many are looked at. */
const productsAtATime = 100;

const searching = { state: 'searching' } as const;

const detailOf = (product: LibraryProduct | undefined, key: number | undefined) =>
  product?.composition_details.find((detail) => detail.key === key);

function withBlankDetail(product: LibraryProduct): LibraryProduct {
  const edited = product.copy();
  edited.composition_details = [
    ...edited.composition_details,
    ProductCompositionDetail.NewFromLab(new Lab(), enteredBy()),
  ];
  return edited;
}

/**
 * What the products page shows of its library. It outlives the views of single products: a reading belongs to the
 * colour that was chosen when its scan started, wherever the user is by then.
 */
export class OpenLibrary {
  private view: LibraryView = {
    question: { sortKey: 'vendor_order', dir: 'ascending', searchString: '' },
    outcome: searching,
    productCount: 0,
    isAllRead: false,
  };
  private ids: readonly string[] = [];
  /** So many of the ids were asked for. */
  private readCount = 0;
  private readonly session = currentSession();
  private readonly listeners = new Set<() => void>();

  constructor(private readonly groupId: string) {}

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  readonly snapshot = () => this.view;

  /** The colour that a scan which starts now is for. */
  get target(): ScanTarget | undefined {
    const { selection } = this.view;
    const product = this.find(selection?.product);
    const detail = detailOf(product, selection?.detail);
    return product && detail && { product, detail };
  }

  /** Reads the list anew. Only the latest question gets its answer shown. */
  async ask(changes: Partial<Question> = {}): Promise<void> {
    const question = { ...this.view.question, ...changes };
    this.ids = [];
    this.change({ question, outcome: searching, selection: undefined });
    try {
      const ids = await LibraryDataStore.getProductIds({ productGroupID: this.groupId, ...question });
      if (!this.isAsked(question)) return;
      const results = await LibraryDataStore.getProducts(ids.slice(0, productsAtATime));
      if (!this.isAsked(question)) return;
      this.ids = ids;
      this.readCount = productsAtATime;
      this.change({ productCount: ids.length });
      this.show(results);
    } catch (error) {
      if (this.isAsked(question)) this.change({ outcome: { state: 'failed', error } });
    }
  }

  async loadMore(): Promise<void> {
    const { question } = this.view;
    const ids = this.ids.slice(this.readCount, this.readCount + productsAtATime);
    if (ids.length === 0) return;
    const more = await LibraryDataStore.getProducts(ids);
    if (!this.isAsked(question)) return;
    this.readCount += ids.length;
    this.show([...this.products, ...more]);
  }

  /** Opens a product in the place of the one before, or closes it. */
  toggle(dbid: string): void {
    const { selection } = this.view;
    const before = this.find(selection?.product);
    if (before) this.replace(before.withoutBlankDetails());
    this.change({ selection: undefined });
    const product = this.find(dbid);
    if (!product || dbid === selection?.product) return;
    const opened = product.composition_details.length > 0 ? product : withBlankDetail(product);
    this.replace(opened);
    this.change({ selection: { product: dbid, detail: opened.composition_details[0].key } });
  }

  chooseDetail(detail: number): void {
    const { selection } = this.view;
    if (selection) this.change({ selection: { ...selection, detail } });
  }

  addDetail(): void {
    const product = this.find(this.view.selection?.product);
    if (!product) return;
    const edited = withBlankDetail(product);
    this.replace(edited);
    this.chooseDetail(edited.composition_details[edited.composition_details.length - 1].key);
  }

  /** Stores a change of a colour, and shows it once it is stored. Fails when it can't be. */
  async save(
    { product, detail }: ScanTarget,
    edit: (detail: ProductCompositionDetail) => void,
  ): Promise<void> {
    if (!this.session.isCurrent()) throw new NoDatabase();
    const shown = this.find(product.dbid);
    // A product that was read anew meanwhile has other keys.
    const edited = (shown && detailOf(shown, detail.key) ? shown : product).copy();
    const editedDetail = detailOf(edited, detail.key);
    if (editedDetail) edit(editedDetail);
    await LibraryDataStore.saveProduct(edited);

    const latest = this.find(product.dbid)?.copy();
    if (!latest || !editedDetail || !detailOf(latest, detail.key)) {
      this.replace(edited.withoutBlankDetails());
      return;
    }
    // The user may have added a place for a further colour.
    latest.updated_at = edited.updated_at;
    latest.composition_details = latest.composition_details.map((other) =>
      other.key === detail.key ? editedDetail : other,
    );
    this.replace(latest);
  }

  /** From a measured colour to what is measured next, unless the user has gone elsewhere. */
  advance({ product, detail }: ScanTarget, toNextProduct: boolean): void {
    const { selection } = this.view;
    if (selection?.product !== product.dbid) return;
    if (toNextProduct) {
      const place = this.products.findIndex(({ dbid }) => dbid === product.dbid);
      const next = this.products[place + 1];
      if (next) this.toggle(next.dbid);
    } else if (selection.detail === detail.key) {
      const details = this.find(product.dbid)?.composition_details ?? [];
      const next = details[details.findIndex(({ key }) => key === detail.key) + 1];
      if (next) this.chooseDetail(next.key);
    }
  }

  private get products(): readonly LibraryProduct[] {
    return resultsOf(this.view.outcome) ?? [];
  }

  private find(dbid: string | undefined): LibraryProduct | undefined {
    return this.products.find((product) => product.dbid === dbid);
  }

  private isAsked(question: Question): boolean {
    return this.view.question === question;
  }

  private replace(product: LibraryProduct): void {
    if (!this.find(product.dbid)) return;
    this.show(this.products.map((other) => (other.dbid === product.dbid ? product : other)));
  }

  private show(results: readonly LibraryProduct[]): void {
    this.change({ outcome: { state: 'found', results }, isAllRead: this.readCount >= this.ids.length });
  }

  private change(changes: Partial<LibraryView>): void {
    this.view = { ...this.view, ...changes };
    for (const listener of this.listeners) listener();
  }
}
