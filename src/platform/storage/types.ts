/**
 * There are three, each emptied on its own: `storage` for what belongs to an account, `deviceStorage` for what outlives
 * a sign-out, and `secureStorage`. Operations run in the order in which they were issued.
 */
export interface Storage {
  getItem(key: string): Promise<string | null>;
  /** What lies under all keys that begin so. */
  getItems(start: string): Promise<string[]>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  removeMany(keys: readonly string[]): Promise<void>;
  clear(): Promise<void>;
}

/** Keys may hold letters, digits, ".", "-" and "_". */
export type SecureStorage = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;
