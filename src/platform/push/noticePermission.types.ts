/** Whether the phone may show notices. */
export interface NoticePermission {
  /** "open" as long as the user can be asked. */
  state(): Promise<'granted' | 'refused' | 'open'>;
  /** Answers whether the user grants it. */
  ask(): Promise<boolean>;
}
