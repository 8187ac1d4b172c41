import { exportFile } from './exportFile';

/** Shares records as they are, for people who look into a fault. */
export class JSONWriter {
  constructor(private readonly input: { data: object; onProgress?: (progress: number) => void }) {}

  doExport(): Promise<void> {
    return exportFile({
      name: 'diagnostics',
      extension: 'json',
      write: async (append) => {
        await append(JSON.stringify(this.input.data, null, 2));
        this.input.onProgress?.(100);
      },
    });
  }
}
