/** Copies of files that outlast a restart of the app. The copy of a file has a name; its address changes. */
export interface KeptFiles {
  keep(uri: string): Promise<string>;
  /** Where a view or an upload finds the copy for as long as the app runs; nothing once it has gone. */
  addressOf(name: string): Promise<string | undefined>;
  /** Removes all copies but those with these names. */
  clear(except?: readonly string[]): Promise<void>;
}
