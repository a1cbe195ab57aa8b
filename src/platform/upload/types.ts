export interface Upload {
  /** Of the file on this device. */
  uri: string;
  /** A media type such as "image/jpeg". */
  type: string;
  /** Where the file goes. */
  url: string;
  headers?: Record<string, string>;
  /** Of the file, from 0 to 100. */
  onProgress?: (percent: number) => void;
  /** Ends it. */
  signal?: AbortSignal;
}

/** Puts a file to an address and gives what it answers. Refused, cut off or ended it fails. */
export type UploadFile = (upload: Upload) => Promise<{ Location: string }>;
