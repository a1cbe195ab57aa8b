/** Whatever follows "#" belongs neither to the path nor to the query, also if there is a "?" in it. */
export function splitAddress(url: string) {
  const [address = ''] = url.split('#');
  const [path = '', query] = address.split('?');
  return { path, query: new URLSearchParams(query) };
}
