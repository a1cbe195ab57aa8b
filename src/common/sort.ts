/** Sorts seasons or episodes in place; those without a number go last. */
export function sortByOrder<Item extends { order?: number }>(items?: Item[]) {
  return items?.sort((a, b) => {
    const [first, second] = [a.order ?? Infinity, b.order ?? Infinity];
    return first === second ? 0 : first - second;
  });
}
