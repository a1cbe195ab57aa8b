export interface Device {
  readonly appVersion: string;
  /** For what happens once; layouts ask `useIsTablet`. */
  readonly isTablet: boolean;
  /** Absent where the platform sends its own and forbids another. */
  readonly userAgent?: string;
  /** Language and region, such as "pl_PL"; nothing when they can't be read. */
  locale(): string | undefined;
  /** Survives a sign-out. */
  uniqueId(): Promise<string>;
  /** Rejects when the store doesn't tell. */
  installReferrer(): Promise<string>;
}

/** Whether there is room for a tablet's layout, which changes with a browser's window. */
export type UseIsTablet = () => boolean;
