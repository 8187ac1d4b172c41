import type { ExportedRecord } from '../ExportedRecord';
import { exportFile } from '../exportFile';
import { toCsvLine } from './csvCells';
import { SingleProductCSVProvider } from './SingleProductCSVProvider';

/** Lines come without their ends. */
export interface CsvRowProvider<Item> {
  csvHeaders(): string;
  toCsvStrings(item: Item, index: number): string[];
}

/** In percent. */
export type OnProgress = (progress: number) => void;

interface CsvWriterInput<Item> {
  dataClass: CsvRowProvider<Item>;
  data: readonly Item[];
  onProgress?: OnProgress;
  baseName?: string;
}

class PrebuiltRowsProvider implements CsvRowProvider<readonly string[]> {
  constructor(private readonly headers: readonly string[]) {}

  csvHeaders = () => toCsvLine(this.headers);
  toCsvStrings = (cells: readonly string[]) => [toCsvLine(cells)];
}

const productWriter = (baseName: string, data: readonly ExportedRecord[], onProgress?: OnProgress) =>
  new CsvWriter({ dataClass: new SingleProductCSVProvider(), data, onProgress, baseName });

/** Writes a table line by line, so that its length doesn't matter, and shares the file. */
export class CsvWriter<Item> {
  readonly dataClass: CsvRowProvider<Item>;
  readonly data: readonly Item[];
  private readonly onProgress?: OnProgress;
  private readonly baseName?: string;

  constructor({ dataClass, data, onProgress, baseName }: CsvWriterInput<Item>) {
    this.dataClass = dataClass;
    this.data = data;
    this.onProgress = onProgress;
    this.baseName = baseName;
  }

  static PrebuiltWriter(
    headers: readonly string[],
    rows: readonly (readonly string[])[],
    baseName?: string,
    onProgress?: OnProgress,
  ) {
    const dataClass = new PrebuiltRowsProvider(headers);
    return new CsvWriter({ dataClass, data: rows, onProgress, baseName: baseName || 'export' });
  }

  static PaletteWriter = (items: readonly ExportedRecord[], onProgress?: OnProgress, baseName?: string) =>
    productWriter(baseName || 'palette', items, onProgress);
  static ProductWriter = (items: readonly ExportedRecord[], onProgress?: OnProgress) =>
    productWriter('products', items, onProgress);
  static ScanWriter = (items: readonly ExportedRecord[], onProgress?: OnProgress) =>
    productWriter('scans', items, onProgress);

  doExport(): Promise<void> {
    const { dataClass, data, onProgress, baseName } = this;
    return exportFile({
      name: baseName,
      extension: 'csv',
      async write(append) {
        await append(`${dataClass.csvHeaders()}\n`);
        for (const [index, item] of data.entries()) {
          for (const line of dataClass.toCsvStrings(item, index)) await append(`${line}\n`);
          if (index % 10 === 0) onProgress?.((100 * index) / data.length);
        }
        onProgress?.(100);
      },
    });
  }
}
