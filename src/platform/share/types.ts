export interface ShareContent {
  message: string;
  url: string;
  title?: string;
}

/** "copied": there is no share sheet, and the link is on the clipboard. */
export type ShareResult = 'shared' | 'copied' | 'dismissed';

export type Share = (content: ShareContent) => Promise<ShareResult>;
