import { requestFailed } from '@/platform/fetch/requestError';

interface Version {
  id: string;
  updatedAt: string;
}

const usualOverlap = 10;

/**
 * The way through a list of products whose latest change comes last. What colleagues change or delete meanwhile leaves its
 * place, and others slip past the border between two pages. So each page begins with products that have come already, and
 * further back when they aren't there any more.
 */
export class ProductPages {
  isAtEnd = false;
  /** When the last of the products was changed that have come. */
  until?: string;

  /** So many have come. */
  private end: number;
  private overlap = usualOverlap;

  /** `received`: with what the list begins that has come before. When each product was changed, by its id. */
  constructor(private readonly received: Map<string, string>) {
    this.end = received.size;
  }

  /** Where the next page begins. */
  get from(): number {
    return Math.max(this.end - this.overlap, 0);
  }

  /** Answers whether nothing is missing before the page. `count`: how many products the whole list has. */
  add(page: readonly Version[], count: number): boolean {
    const { from, received } = this;
    const isJoined = from === 0 || (page.length > 0 && received.get(page[0].id) === page[0].updatedAt);
    if (!isJoined) {
      this.overlap *= 10;
      return false;
    }
    for (const { id, updatedAt } of page) received.set(id, updatedAt);
    this.end = from + page.length;
    this.isAtEnd = this.end >= count;
    // Else it would ask for the same page for ever.
    if (!this.isAtEnd && page.length <= usualOverlap) throw requestFailed();
    this.until = page.at(-1)?.updatedAt;
    this.overlap = usualOverlap;
    return true;
  }
}
