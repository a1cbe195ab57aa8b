/** A browser can show the app on several pages at once, and these share what the device keeps. */
export interface OtherPages {
  /** Tells the others that this page is at some work, until the given function is called. */
  beginWork(name: string): () => void;
  /** Settles once none is at it. */
  endOfWork(name: string): Promise<void>;
}
