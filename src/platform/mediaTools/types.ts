export interface CompressedVideo {
  uri: string;
  /** Bytes. */
  size: number;
  /** Seconds. */
  duration: number;
}

export interface MediaTools {
  /** A smaller copy of a film; the film itself where the device can't make one. */
  compressVideo(uri: string): Promise<CompressedVideo>;
  /** The address of a picture of the film at a moment in milliseconds, or at its end when it is shorter. */
  createThumbnail(uri: string, time: number): Promise<string>;
}
