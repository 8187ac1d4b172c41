/*
 * Turns the attributes of a product, scan or saved colour into the lines that the app shows, the
 * title first. The edition flags of the theme manager choose between the rules for steel, the
 * Pelmont rules and the inherited ones, and a scan gets its single title before an edition is
 * looked at. The static methods wrap a product in a helper of their own and collect its lines for
 * callers. The helper keeps no lines, so each call reads the flags and attributes again.
 */
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { extractExtraDataAsAttrs } from '@/color/items/extractExtraDataAsAttrs';
import { isProduct } from '@/color/items/isProduct';
import { isScan } from '@/color/items/isScan';
import { type AttributeProvider, ProductAttributeHelper } from '@/color/ProductAttributeHelper';
import { strings } from '@/i18n/strings';
import { themeManager } from '@/theme/themeManager';

type Line = string | null | undefined;

/** What names a saved colour. */
interface NamedItem {
  /** The user's own name. */
  itemName?: string | null;
  product?: AttributeProvider | null;
  extra_data?: { client_name?: Line; project_name?: Line; job_name?: Line } | null;
  name(): Line;
  subtitleString(): Line;
}

const separator = ' • ';

/**
 * Drops null, undefined and empty lines. A Set keeps the first of equal lines in its place, so the
 * order of the input decides the order on screen.
 */
const distinct = (lines: readonly Line[]): string[] => [...new Set(lines.flatMap((line) => line || []))];

/**
 * Splits a value that holds several, such as 'PO 1,PO 2', into 'PO 1' and 'PO 2'. A missing text
 * or stray commas give no entries.
 */
const listed = (text: Line): string[] =>
  (text ?? '')
    .split(',')
    .map((part) => part.trim())
    .filter(Boolean);

/**
 * Both parts must fit: 'colour ref 1' with 'RAL 7016' counts, while 'colour ref 2' with 'X' does
 * not. A missing value becomes '' and fails the test.
 */
const isSteelReference = ({ k, v = '' }: FilterDescriptor) =>
  k.toLowerCase().startsWith('colour ref') && /^(ral|bs)/i.test(v);

/** Names products, scans and saved colours in the words of the running edition. */
export class ThemedAttrHelper extends ProductAttributeHelper {
  static paletteItemDisplayStrings(item?: NamedItem | null, includeCollection = false): string[] {
    if (!item) return [];
    // An empty own name falls back as well, because || is used here and not ??.
    const ownName = item.itemName || item.name();
    const helper = new ThemedAttrHelper(item.product);
    if (themeManager.isPelmont) {
      const names = isProduct(item) ? [helper.title(), helper.code()] : [ownName, item.name()];
      // Saved colours without extra data give three undefined names, which distinct() then drops.
      const { client_name, project_name, job_name } = item.extra_data ?? {};
      return distinct([...names, client_name, project_name, job_name]);
    }
    const lines = [ownName, item.name(), item.subtitleString()];
    // Anything but a product is described by its own lines and its extra data; the helper's
    // attributes are used for products alone.
    if (!isProduct(item)) return distinct([...lines, ...extractExtraDataAsAttrs(item).map(({ v }) => v)]);
    const collection = helper.collection();
    // The collection is added on request, and only if the name and subtitle lines don't already
    // hold exactly that text.
    const addsCollection = includeCollection && !lines.includes(collection);
    return distinct([
      item.itemName,
      addsCollection ? collection : undefined,
      ...helper.browseColorsDisplayStrings(),
    ]);
  }

  static extractAttrs(product?: AttributeProvider | null) {
    const attrHelper = new ThemedAttrHelper(product);
    // Passing null makes the inherited method choose its formats. A scan yields one line, so its
    // subTitle is undefined.
    const displayStrings = attrHelper.displayStrings(null);
    return {
      attrHelper,
      name: attrHelper.name(),
      code: attrHelper.code(),
      collection: attrHelper.collection(),
      vendor: attrHelper.vendor(),
      displayStrings,
      title: displayStrings[0],
      subTitle: displayStrings[1],
    };
  }

  override displayStrings(formats?: Parameters<ProductAttributeHelper['displayStrings']>[0]): string[] {
    return isScan(this.provider) ? [this.scanTitle()] : super.displayStrings(formats);
  }

  /** The lines of a list row, the title first. A package can bring formats of its own. */
  override displayStringsWithSubscription(subscription?: ProductSubscription | null): string[] {
    // This must come first: the rules below read product attributes, and a scan is to keep its one
    // line in every edition.
    if (isScan(this.provider)) return [this.scanTitle()];
    if (themeManager.isMirvo) return this.steelColorStrings();
    return themeManager.isPelmont
      ? this.pelmontStrings()
      : super.displayStringsWithSubscription(subscription).filter(Boolean);
  }

  browseColorsDisplayStrings(): string[] {
    // In this edition browsing shows the same lines as a list row, without a subscription's
    // formats.
    return themeManager.isMirvo ? this.displayStringsWithSubscription(null) : super.displayStrings();
  }

  scanHistoryTitle(): string | null {
    const vendor = this.vendor();
    // Either spelling of this vendor is left out and the code stands alone. Others get vendor and
    // code, as in 'V • 12', or vendor and name if there is no code.
    if (vendor === 'Pelmont-Oster' || vendor === 'PO') return this.code();
    return distinct([vendor, this.code() || this.name()]).join(separator);
  }

  private scanTitle(): string {
    // An empty title falls back to the general one too, so a scan has a line to show.
    return this.provider?.title?.() || strings.color_sensor.color_scan_title;
  }

  /** Steel has a range and an availability; colours of other standards have their codes. */
  private steelColorStrings(): string[] {
    // Either attribute can carry the standard's name, so both are searched as one text: collection
    // 'K5' and vendor 'RAL' give 'k5 ral', which takes the branch for standards and yields '7016',
    // 'Grey', 'K5'.
    const range = `${this.collection()} ${this.vendor()}`.toLowerCase();
    const valuesOf = (...keys: string[]) => keys.map((key) => this.valForAttr(key));
    if (range.includes('ral') || range.includes('british standard')) {
      return distinct(valuesOf('code', 'colour name', 'name', 'collection'));
    }
    const references = this.attributes().filter(isSteelReference);
    // The plain availability 'Standard' tells nothing and is removed at the end, wherever it came
    // from. The comparison is exact, so a longer text that contains the word stays.
    return distinct([
      ...valuesOf('colour name', 'product', 'colour category', 'colour availability'),
      this.code(),
      ...references.map(({ vt, v }) => vt || v),
    ]).filter((line) => line !== 'Standard');
  }

  private pelmontStrings(): string[] {
    // Sorted without regard to case, so 'Vandrel,Designer Color' becomes 'Designer Color •
    // Vandrel'. The sort works in place, on the new array that listed() returns.
    const collections = listed(this.valForAttr('collection'))
      .sort((a, b) => a.toLowerCase().localeCompare(b.toLowerCase()))
      .join(separator);
    // One designer collection is enough to show the whole list of collections; without one the
    // line is left out, and so are an empty name and code.
    return [
      this.valForAttr('name'),
      listed(this.valForAttr('code')).join(separator),
      collections.toLowerCase().includes('designer') ? collections : undefined,
    ].flatMap((line) => line || []);
  }
}
