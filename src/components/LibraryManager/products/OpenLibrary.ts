import { currentSession } from '@/account/currentSession';
import { Lab } from '@/color-science/Lab';
import { NoDatabase } from '@/datastore/file/NoDatabase';
import { keysOf, stepBetween, withColor } from '@/datastore/library/colorSteps';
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
  /** Whether all products of the library had come when the list was read. */
  isWhole: boolean;
  /** The product that is open, by its id, and its chosen colour, by its key. */
  selection?: { product: string; detail: string };
}

/** Products are large, and only a few of many are looked at. */
const productsAtATime = 100;

const searching = { state: 'searching' } as const;

const detailOf = (product: LibraryProduct | undefined, key: string | undefined) =>
  product?.composition_details.find((detail) => detail.key === key);

const newPlace = () => ProductCompositionDetail.NewFromLab(new Lab(), enteredBy());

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
    isWhole: false,
  };
  private ids: readonly string[] = [];
  /** So many of the ids were asked for. */
  private readCount = 0;
  /** For the first colours of products that have none, by the ids of these. */
  private readonly firstPlaces = new Map<string, ProductCompositionDetail>();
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
      const isWhole = await LibraryDataStore.isWhole(this.groupId);
      const ids = await LibraryDataStore.getProductIds({ productGroupID: this.groupId, ...question });
      if (!this.isAsked(question)) return;
      const results = await LibraryDataStore.getProducts(ids.slice(0, productsAtATime));
      if (!this.isAsked(question)) return;
      this.ids = ids;
      this.readCount = productsAtATime;
      this.change({ productCount: ids.length, isWhole });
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
    const next = dbid === selection?.product ? undefined : this.find(dbid);
    if (next) {
      this.open(next);
      this.refresh(dbid).catch(() => {}); // It stays as it was when the list was read.
    } else this.change({ selection: undefined });
  }

  chooseDetail(detail: string): void {
    const { selection } = this.view;
    if (selection) this.change({ selection: { ...selection, detail } });
  }

  addDetail(): void {
    const edited = this.find(this.view.selection?.product)?.copy();
    if (!edited) return;
    const place = newPlace();
    edited.composition_details = [...edited.composition_details, place];
    this.open(edited, place.key);
  }

  /**
   * Stores a change of a colour, and shows the product as it is stored by then: colleagues may have changed it too.
   * Answers where the colour is. Fails when it can't be stored.
   */
  async save(
    { product, detail }: ScanTarget,
    edit: (detail: ProductCompositionDetail) => void,
  ): Promise<ScanTarget> {
    if (!this.session.isCurrent()) throw new NoDatabase();
    const edited = detail.copy();
    edit(edited);
    const stored = await LibraryDataStore.saveChange(
      product,
      stepBetween(product.composition_details, detail, edited),
    );
    const isTarget = ({ key, measured_colors }: ProductCompositionDetail) =>
      key === detail.key || measured_colors.some((measured) => edited.measured_colors.includes(measured));
    const target = stored.composition_details.find(isTarget) ?? edited;

    const { selection } = this.view;
    if (selection?.product === product.dbid) {
      const chosen = selection.detail === detail.key ? target.key : selection.detail;
      this.open(this.withPlaces(stored, edited), chosen);
    } else {
      this.replace(stored);
    }
    return { product: stored, detail: target };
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

  /** Adds the places on the page that are yet to be measured, which are never stored. */
  private withPlaces(stored: LibraryProduct, edited: ProductCompositionDetail): LibraryProduct {
    const shown = this.find(stored.dbid)?.composition_details ?? [];
    const opened = stored.copy();
    for (const detail of shown) {
      const place = detail.key === edited.key ? edited : detail;
      if (!place.isBlankDetail || detailOf(stored, place.key)) continue;
      opened.composition_details = withColor(opened.composition_details, place, keysOf(shown));
    }
    return opened;
  }

  /** Chooses the wanted colour, or the first when the product hasn't got it any more. */
  private open(product: LibraryProduct, wanted?: string): void {
    const { dbid } = product;
    const opened = product.copy();
    if (opened.composition_details.length === 0) {
      // A scan that began before the product was closed finds its place again.
      const place = this.firstPlaces.get(dbid) ?? newPlace();
      this.firstPlaces.set(dbid, place);
      opened.composition_details = [place];
    }
    this.replace(opened);
    const { key } = detailOf(opened, wanted) ?? opened.composition_details[0];
    this.change({ selection: { product: dbid, detail: key } });
  }

  /** Colleagues may have measured an opened product since the list was read. */
  private async refresh(dbid: string): Promise<void> {
    const opened = this.find(dbid);
    const [stored] = await LibraryDataStore.getProducts([dbid]);
    // Whatever the user has done to it meanwhile goes on from there.
    if (stored && this.find(dbid) === opened) this.open(stored, this.view.selection?.detail);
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
