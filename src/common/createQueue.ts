/** Gives what runs one thing after another; one that fails fails for its caller alone. */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(run: () => Promise<Result>) => {
    const result = last.then(run);
    last = result.catch(() => {});
    return result;
  };
}
