export interface WebViewProps {
  /** The page to begin with. */
  url: string;
  /** What a screen reader calls the page. */
  title: string;
  /** Tells each address that the viewer gets to. In a browser those of other sites stay hidden. */
  onAddress?: (url: string) => void;
  /** The first page couldn't be loaded. */
  onError?: (error: unknown) => void;
  /** On phones the page knows nobody who was there before. Android then empties the cookies of all web pages. */
  incognito?: boolean;
  /** How Android draws the page; some pages flicker in the usual way. */
  androidLayerType?: 'none' | 'software' | 'hardware';
  testID?: string;
}

/** Whether a page that the app knows nothing of can be counted on to show. */
export type CanShowPage = (url: string) => boolean;
