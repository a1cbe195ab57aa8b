/** The picture as a data URL, which needs no connection later; nothing when it can't be had. */
export async function fetchImage(url: string): Promise<string | undefined> {
  try {
    const response = await fetch(url);
    if (!response.ok) return undefined;
    const bytes = new Uint8Array(await response.arrayBuffer());
    const text = Array.from(bytes, (byte) => String.fromCharCode(byte)).join('');
    return `data:${response.headers.get('content-type')};base64,${btoa(text)}`;
  } catch {
    return undefined;
  }
}
