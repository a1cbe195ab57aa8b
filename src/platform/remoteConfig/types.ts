export interface RemoteConfigValue {
  asString(): string;
  asBoolean(): boolean;
}

export type RemoteConfigValues = Record<string, RemoteConfigValue>;

export interface RemoteConfig {
  /** Asks the service; a key without a remote value keeps its default. */
  load(defaults: Record<string, string | boolean>): Promise<RemoteConfigValues>;
}
