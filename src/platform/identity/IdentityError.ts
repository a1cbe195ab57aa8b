/** What went wrong, without the account's data and tokens that the libraries' own errors carry. */
export class IdentityError extends Error {
  override name = 'IdentityError';

  constructor(
    readonly code: string,
    message = code,
    /** Phones: the reason in the provider's own words, without the code. */
    readonly nativeErrorMessage?: string | null,
  ) {
    super(message);
  }
}
