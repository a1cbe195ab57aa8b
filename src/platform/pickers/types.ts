export interface PickedMedia {
  uri: string;
  /** A media type such as "image/jpeg". */
  type: string;
  fileName: string;
  /** Bytes; absent when the system doesn't tell. */
  fileSize?: number;
  /** Of a video, in seconds. */
  duration?: number;
}

export interface PickedDocument {
  uri: string;
  type: string;
  name: string;
  size?: number;
}

/** The system's choosers. A count limits how many files can be chosen; without one there is no limit. */
export interface Pickers {
  selectImageVideo(
    kind: 'photo' | 'video' | 'mixed',
    count?: number,
  ): Promise<{ didCancel?: boolean; assets?: PickedMedia[] }>;
  /** Nothing is chosen when the viewer cancels. */
  selectDocument(): Promise<PickedDocument[]>;
}
