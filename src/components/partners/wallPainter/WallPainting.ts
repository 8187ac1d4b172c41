import { createRequests } from '@/app/waits/createRequests';
import { files } from '@/platform/files';
import { type OpenPicture, openBase64Picture, openPicture } from './openPicture';
import { analyzeImage, recolorWall, type WallSelection } from './wallService';

interface PaintingState {
  /** Missing until it is loaded. */
  photo?: OpenPicture;
  /** The photo with its painted walls. */
  result?: OpenPicture;
  selections: readonly WallSelection[];
  isRecoloring: boolean;
}

const untouched: PaintingState = { selections: [], isRecoloring: false };

const sourceOf = async (address: string) =>
  address.startsWith('http') ? { imageUrl: address } : { imageBase64: await files.readBase64(address) };

/** A photo and what has been painted on it. The service gets all of it each time. */
export class WallPainting {
  private state = untouched;
  private address = '';
  private readonly requests = createRequests();
  private readonly listeners = new Set<() => void>();

  constructor(private readonly onFailure: (error: unknown) => void) {}

  readonly snapshot = (): PaintingState => this.state;

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  /** Begins anew with a photo on the phone or on the web. */
  async open(address: string): Promise<void> {
    const isWanted = this.requests.start();
    this.address = address;
    this.replace(untouched);
    const photo = await openPicture(address).catch(() => undefined);
    if (!photo) return;
    if (!isWanted()) {
      photo.close();
      return;
    }
    this.replace({ ...untouched, photo });
    // Nothing is shown of the answer.
    await sourceOf(address)
      .then(analyzeImage)
      .catch(() => {});
  }

  close(): void {
    this.requests.drop();
    this.replace(untouched);
  }

  paint(selection: WallSelection): Promise<void> {
    return this.recolor([...this.state.selections, selection]);
  }

  async undo(): Promise<void> {
    const { selections } = this.state;
    if (selections.length > 0) await this.recolor(selections.slice(0, -1));
  }

  private async recolor(selections: readonly WallSelection[]): Promise<void> {
    const { photo, result } = this.state;
    if (!photo) return;
    const isWanted = this.requests.start();
    if (selections.length === 0) {
      this.replace({ ...untouched, photo });
      return;
    }
    this.replace({ photo, result, selections, isRecoloring: true });
    try {
      const source = await sourceOf(this.address);
      const { width: imageWidth, height: imageHeight } = photo;
      const { resultBase64 = '' } = await recolorWall({ ...source, selections, imageWidth, imageHeight });
      if (!isWanted()) return;
      // What is no picture leaves the last one in place.
      const recolored = await openBase64Picture(resultBase64).catch(() => result);
      if (isWanted()) this.replace({ photo, result: recolored, selections, isRecoloring: false });
      else if (recolored !== result) recolored?.close();
    } catch (error) {
      if (!isWanted()) return;
      this.replace({ photo, result, selections, isRecoloring: false });
      this.onFailure(error);
    }
  }

  /** Pictures have some megabytes each, so what isn't shown any more is let go. */
  private replace(next: PaintingState): void {
    const { photo, result } = this.state;
    this.state = next;
    for (const listener of [...this.listeners]) listener();
    if (photo !== next.photo) photo?.close();
    if (result !== next.result) result?.close();
  }
}
