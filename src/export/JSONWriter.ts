import { append, exportFilePath, makeRoomFor, share } from './exportFiles';
import { exportInTurn } from './exportInTurn';

/** Shares records as they are, for people who look into a fault. */
export class JSONWriter {
  private readonly path = exportFilePath('json', 'diagnostics');

  constructor(private readonly input: { data: object; onProgress?: (progress: number) => void }) {}

  doExport(): Promise<void> {
    return exportInTurn(async () => {
      await makeRoomFor(this.path);
      await append(this.path, JSON.stringify(this.input.data, null, 2));
      this.input.onProgress?.(100);
      await share(this.path, 'application/json', 'json-diagnostics');
    });
  }
}
