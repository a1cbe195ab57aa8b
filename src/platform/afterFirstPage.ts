const QUIET_TIME = 3000;

let quiet: Promise<void> | undefined;

/** The browser fetches what no page shows only once the first page has had the network to itself. */
export function afterFirstPage(): Promise<void> {
  quiet ??= new Promise((resolve) => {
    const wait = () => setTimeout(resolve, QUIET_TIME);
    if (document.readyState === 'complete') wait();
    else window.addEventListener('load', wait, { once: true });
  });
  return quiet;
}
