export interface Links {
  /** The viewer sees the address of what is open, can reload it and pass it on. */
  showAddress: boolean;
  /** The system gives the app its own web addresses back, also those that it opens itself. */
  returnsOwn: boolean;
  /** The address that started the app. */
  launchUrl(): Promise<string | null>;
  /** Reports each address handed to the running app. Gives the function that ends the subscription. */
  subscribe(listener: (url: string) => void): () => void;
  /** Opens web pages, mail, phone and store addresses outside the app; rejects for all others. */
  open(url: string): Promise<void>;
  openAppSettings(): Promise<void>;
}
