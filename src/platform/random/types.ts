/** A random id of version 4. */
export type Uuid = () => string;

/** The digest in lower-case hexadecimal digits. */
export type Sha256 = (text: string) => Promise<string>;
