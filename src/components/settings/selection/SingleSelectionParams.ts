export interface SelectionRow<Id extends string | number = string | number> {
  id: Id;
  title: string;
  desc?: string;
  selected: boolean;
}

/** What a screen hands to "SingleSelectionSetting" to let the user choose one value. */
export interface SingleSelectionParams<Id extends string | number = string | number> {
  title: string;
  footer?: string;
  data: SelectionRow<Id>[];
  /** May take its time, as for a question to the user. `false` refuses the choice. */
  onPressItem?(row: SelectionRow<Id>): unknown;
}
