/**
 * Describes what callers hand over; both methods return nothing, so no caller can wait for the
 * sending.
 */
export type SelfDescribingJson = {
  schema: string;
  data: Record<string, unknown>;
};

export interface Tracker {
  sendEvent(event: SelfDescribingJson, contexts: SelfDescribingJson[]): void;
  sendScreenView(screen: { name: string; type: string }, contexts: SelfDescribingJson[]): void;
}
