import { InspectionResult } from '../records/InspectionResult';
import { HistoryStore } from './HistoryStore';
import { newestFirst, type Page } from './SyncedStore';
import { TABLE } from './TABLE';

/** The comparisons that the user made. */
export class InspectionStore extends HistoryStore<InspectionResult> {
  readonly table = TABLE.INSPECTION_RESULTS;

  readonly getAllUnsynced = (): Promise<InspectionResult[]> => this.selectUnsynced(newestFirst);

  /** Leaves out those of which a colour is of a kind that this version doesn't know. They stay for the next one. */
  override readonly getAll = async (page: Page = {}): Promise<InspectionResult[]> =>
    (await this.selectPage(page)).filter(
      ({ sampleWrapper, standardWrapper }) => sampleWrapper && standardWrapper,
    );

  protected fromDocument(document: unknown): InspectionResult {
    return new InspectionResult(document);
  }

  protected override beforeInsert(result: InspectionResult): void {
    result.isSynced = false;
  }

  protected announce(): void {
    this.eventEmitter.emit('inspections_updated', 'local');
  }
}
