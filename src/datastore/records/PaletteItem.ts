/*
 * Keeps one colour of a folder, whatever it came from, and answers for it as a colour container
 * and as a wrapper. The constructor reads the stored form and toServerJSON writes it; the
 * factories build that same form and go through the constructor too. The fields for product, scan,
 * picture and Lab can each be null, and the accessors pick the first that fits, in an order that
 * is not the same in all of them. Texts such as the client's name live in extra_data, behind
 * getters and setters.
 */
import { ADBase } from '@/color/ADBase';
import type { ColorProvider, LookupOptions } from '@/color/ColorProvider';
import type { ColorReading } from '@/color/ColorReading';
import type { ColorContainer, ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { GenericColorProvider } from '@/color/GenericColorProvider';
import { attr } from '@/color/items/extractExtraDataAsAttrs';
import { getScan } from '@/color/items/getScan';
import type { PaletteItemLike } from '@/color/items/isPaletteItem';
import { isCorvaneProduct } from '@/color/items/productLibrary';
import { Product } from '@/color/Product';
import type { ExtraData } from '@/color/reading/ExtraData';
import { Scan } from '@/color/Scan';
import { Lab } from '@/color-science/Lab';
import { reduxTargetBatch } from '@/instrument/modes/reduxTargetBatch';
import { reduxIllumObs } from '@/instrument/reduxIllumObs';
import { isRecord, toNumber, toRecord, toText } from '@/lib/json';
import { CreateUUID } from '@/platform/ids/CreateUUID';
import { themeManager } from '@/theme/themeManager';
import { type ItemImage, localImagePath, readItemImage } from './ItemImage';
import { readDetails, writeDetails } from './itemDetails';
import type { Palette } from './Palette';

interface NewItem {
  notes?: string;
  paletteID?: string;
  displayOrder?: number;
}

/**
 * The substrate is missing from detailPlaces, so writeDetails, unlike for the other three, never
 * carries it between an item and its scan.
 */
type JobField = 'client_name' | 'job_name' | 'project_name' | 'substrate';

/**
 * The key tells the kind of reading, and the constructor looks under both.
 */
const scanJSON = (scan: Scan | ColorReading) => ({
  [scan.isBrantix() ? 'spectrumReading' : 'chromaReading']: scan.toAppDataJSON(),
});

/**
 * Old records may hold a reading without its raw values, of which nothing can be shown. A reading that is no saved
 * scan gets an id too: folders find their scans by it.
 */
function readScan(json: unknown): Scan | null {
  const stored = toRecord(json);
  // The new id comes first in the object, so that an _id in the stored reading overwrites it.
  return stored.senseValues ? new Scan({ _id: CreateUUID(), ...stored }) : null;
}

/**
 * Tries the most specific source first: an item is copied with all its texts, a product is kept
 * whole, and anything else is searched for a reading. What has none is reduced to its title and
 * the Lab of its first colour, if it has one.
 */
function newItemOf(source: ColorContainer): PaletteItem {
  if (source instanceof PaletteItem) return source.copy();
  if (source instanceof Product) return PaletteItem.fromProduct({ product: source });
  const reading = getScan(source);
  if (!reading) {
    return new PaletteItem({
      name: source.title(),
      webColor: source.colors()[0]?.labColor().toAppDataJSON(),
    });
  }
  // The texts in the record of the reading become those of the item: a color_name of "Door" ends
  // up as itemName, and writeDetails brings the item's own copy of the scan in line.
  const item = PaletteItem.fromScan({ scan: source instanceof Scan ? source : reading });
  writeDetails(item, readDetails(item, reading.extra_data));
  return item;
}

/**
 * One colour in a folder: of a library product, a saved scan, a picture or a bare Lab. It is its own wrapper, with
 * its first colour selected.
 */
export class PaletteItem extends ADBase implements ColorContainer, ColorWrapper, PaletteItemLike {
  /** The name that the user gave it. */
  itemName: string;
  notes: string;
  paletteID: string;
  displayOrder: number;
  extra_data?: ExtraData;
  /**
   * Only the library product; the product getter falls back to the scan, so code that needs to
   * tell them apart reads this field.
   */
  _product: Product | null;
  image: ItemImage | null;
  scan: Scan | null;
  webColorLab: Lab | null;
  device_model?: string;
  /** The folder that it is shown or shared in. */
  palette?: Palette;
  /** Somebody else's, seen through a link: the user can only copy it. */
  isForeign = false;

  /** Reads the one form in which database, cloud and shared links hold an item. */
  constructor(source?: unknown) {
    super(source);
    const stored = toRecord(source);
    // Stored as name, but kept as itemName, because name is a method here that falls back to other
    // titles.
    this.itemName = toText(stored.name) ?? '';
    this.notes = toText(stored.notes) ?? '';
    this.paletteID = toText(stored.paletteID) ?? '';
    this.displayOrder = toNumber(stored.displayOrder) ?? 0;
    this.extra_data = isRecord(stored.extra_data) ? stored.extra_data : undefined;
    this._product = stored.product ? Product.fromAppDataJSON(stored.product) : null;
    this.image = readItemImage(stored.image);
    // A spectrumReading without raw values counts as missing, and the chromaReading gets its turn.
    this.scan = readScan(stored.spectrumReading) ?? readScan(stored.chromaReading);
    this.webColorLab = stored.webColor ? Lab.fromAppDataJSON(stored.webColor) : null;
  }

  /**
   * Takes one parameter and doesn't use this, so that Palette can hand it straight to map, which
   * also passes an index.
   */
  static fromAppDataJSON(json: unknown): PaletteItem {
    return new PaletteItem(json);
  }

  static fromProduct({ product, ...fields }: NewItem & { product: Product }): PaletteItem {
    return new PaletteItem({ ...fields, product: product.toAppDataJSON() });
  }

  static fromScan({ scan, ...fields }: NewItem & { scan: Scan | ColorReading }): PaletteItem {
    return new PaletteItem({ ...fields, ...scanJSON(scan) });
  }

  static fromLocalImage({ uri, ...fields }: NewItem & { uri: string }): PaletteItem {
    return new PaletteItem({ ...fields, image: { localFileName: uri } });
  }

  /**
   * Any colour: what is neither scanned nor of a library is kept as its Lab. The one that is chosen of a product's
   * colours comes first, as lists, exports and shared pages show the first.
   */
  static fromScanOrProduct(source: ColorContainer, selectedIndex = 0): PaletteItem {
    const item = newItemOf(source);
    if (item._product) {
      // Works on a copy of the list, since splice changes it. With colours 10, 20, 30 and index 1,
      // splice takes out 20 and leaves 10, 30, which gives 20, 10, 30. An index past the end takes
      // out nothing, and the order stays.
      const colors = [...item._product.colors()];
      item._product.product_colors = [...colors.splice(selectedIndex, 1), ...colors];
    }
    return item;
  }

  /**
   * A part that is null or an empty name spreads to nothing, so its key is left out altogether. A
   * picture that isn't uploaded yet gets an empty url. The base fields come last and win over
   * equal keys.
   */
  toServerJSON() {
    const { itemName, notes, paletteID, displayOrder, extra_data, _product, image, scan, webColorLab } = this;
    return {
      ...(itemName && { name: itemName }),
      notes,
      paletteID,
      displayOrder,
      extra_data,
      ...(_product && { product: _product.toAppDataJSON() }),
      ...(image && { image: { ...image, url: image.url ?? '' } }),
      ...(scan && scanJSON(scan)),
      ...(webColorLab && { webColor: webColorLab.toAppDataJSON() }),
      ...this.baseToServerJSON(),
    };
  }
  toAppDataJSON() {
    return this.toServerJSON();
  }

  /** The same colour as a new record. */
  copy(): PaletteItem {
    // Without id, times and deletion mark the constructor treats the content as a new record;
    // everything else, the folder included, goes along.
    const { _id, locallyCreatedAt, locallyUpdatedAt, isDeleted, ...content } = this.toServerJSON();
    return new PaletteItem(content);
  }

  get isPaletteItem(): true {
    return true;
  }

  /** The library product, else the saved scan. */
  get product(): Product | Scan | null {
    return this._product ?? this.scan;
  }

  get selectedIndex(): number {
    return 0;
  }

  get productWithSelectedColor(): this {
    return this;
  }

  /**
   * Ignores the index: another colour is chosen by putting it first in the product, as
   * fromScanOrProduct does.
   */
  withSelectedIndex(_index?: number | null): this {
    return this;
  }

  isScan(): boolean {
    return !!this.scan;
  }

  /** A picture has no colour and answers any; ask `image` first. */
  selectedColor(): ColorProvider {
    const { _product, scan, webColorLab } = this;
    const color = _product?.colors()[0];
    if (color) return color;
    // Here a Lab goes before a scan, while colors asks the scan first. With neither of them a
    // random Lab is drawn on each call.
    return !webColorLab && scan ? scan : GenericColorProvider(webColorLab ?? Lab.random());
  }

  /**
   * Empty for a picture, unlike selectedColor, which has to return something.
   */
  colors(): ColorProvider[] {
    const { _product, scan, webColorLab } = this;
    if (_product) return _product.colors();
    if (scan) return scan.colors();
    return webColorLab ? [GenericColorProvider(webColorLab)] : [];
  }

  get supported_batches(): string[] {
    const { scan, webColorLab, image, _product } = this;
    if (scan) return scan.supported_batches;
    return webColorLab || image ? [] : (_product?.selectedColor()?.supported_batches ?? []);
  }

  spectrum(options?: LookupOptions) {
    return this.selectedColor().spectrum(options);
  }

  name(): string {
    const { itemName, _product, image, scan } = this;
    // A picture without a name stays nameless, even if a scan is there too.
    return itemName || _product?.title() || (image ? '' : (scan?.name() ?? ''));
  }

  title(): string {
    return this.name();
  }

  displayTitle(): string {
    const { itemName, _product, scan, webColorLab } = this;
    return (
      itemName || _product?.title() || scan?.colorReading.title() || (webColorLab ? 'Generic Color' : '')
    );
  }

  subtitleString(): string {
    const { _product, image, scan, webColorLab } = this;
    if (_product) {
      return _product.code() || _product.collection() || _product.vendor() || _product.category() || '';
    }
    if (image) return '';
    if (!scan) return webColorLab?.hex() ?? 'Unknown type';
    // Illuminant, observer and batch are asked for on each call, so the hex is not fixed when the
    // item is saved.
    return themeManager.isPelmont ? '' : scan.hex(...reduxIllumObs(), { batch: reduxTargetBatch() });
  }

  displayStrings(): string[] {
    return [this.name(), this.subtitleString()].filter((text) => text !== '');
  }

  code(): string | null {
    return this._product?.code() ?? null;
  }

  brand(): string | null {
    return this._product?.brand() ?? null;
  }

  collection(): string | null {
    return this._product?.collection() ?? null;
  }

  attributes(): FilterDescriptor[] {
    const { _product, scan } = this;
    if (_product) return _product.attributes();
    return scan ? [attr('name', this.name()), ...scan.attributes()] : [];
  }

  images(): string[] {
    const { _product, image } = this;
    if (_product) return _product.images();
    return image ? [image.url || this.previewImageUri() || ''] : [];
  }

  hasImage(): boolean {
    return !!(this._product?.hasImage() || this.image?.url) || this.hasLocalImage();
  }

  hasLocalImage(): boolean {
    return !!this.image?.localFileName;
  }

  /**
   * Replaces the whole image, so that the local file name goes too and localImagePath returns null
   * from then on.
   */
  replaceLocalImageWithUrl(url: string): void {
    this.image = { url };
  }

  localImagePath(): string | null {
    return this.image && localImagePath(this.image);
  }

  previewImageUri(): string | undefined {
    const url = this.image?.url?.replace('file://', '/private');
    return this._product?.images()[0] || url || this.localImagePath() || undefined;
  }

  get notesWithItemNamePrepended(): string {
    const { itemName, notes, image, scan, _product } = this;
    // Scans and pictures get their notes alone, and so does a product whose name is just its
    // title. A product Sun that was renamed Door, with the notes "matt", gives Door and matt on
    // two lines.
    const isNamed = !image && !scan && itemName !== _product?.title();
    return isNamed ? [itemName, notes].filter((text) => text !== '').join('\n') : notes;
  }

  get clientName(): string {
    return this.jobText('client_name');
  }
  set clientName(text: string) {
    this.setJobText('client_name', text);
  }

  get jobName(): string {
    return this.jobText('job_name');
  }
  set jobName(text: string) {
    this.setJobText('job_name', text);
  }

  get projectName(): string {
    return this.jobText('project_name');
  }
  set projectName(text: string) {
    this.setJobText('project_name', text);
  }

  get substrate(): string {
    return this.jobText('substrate');
  }
  set substrate(text: string) {
    this.setJobText('substrate', text);
  }

  isExportableAsCSV(): boolean {
    return !isCorvaneProduct(this);
  }

  private jobText(field: JobField): string {
    return this.extra_data?.[field] ?? '';
  }

  private setJobText(field: JobField, text: string): void {
    // Makes a new object instead of writing into the old one, because the constructor keeps the
    // extra_data it is handed: an item and its copy share one until either is changed.
    this.extra_data = { ...this.extra_data, [field]: text };
  }
}
