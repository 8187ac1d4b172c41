/** One search of a screen, from its start to its last page. */
export interface SearchRound {
  /** Whether no other search of the screen has begun since. A late answer must not change what is on screen. */
  isNewest(): boolean;
}

/** Shared by all result tabs of a screen, as they show one set of results. */
export class SearchRounds {
  private newest: SearchRound = { isNewest: () => false };

  get current(): SearchRound {
    return this.newest;
  }

  begin(): SearchRound {
    const round: SearchRound = { isNewest: () => this.newest === round };
    this.newest = round;
    return round;
  }
}
