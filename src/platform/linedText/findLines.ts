interface Place {
  top: number;
  bottom: number;
}

/**
 * Splits a text where its lines begin. It asks for the places of few signs, since browsers are slow to tell them; a
 * sign without one, such as a blank at a line's end, goes to that of the next.
 */
export function findLines(text: string, limit: number, placeOf: (index: number) => Place | undefined) {
  function findPlace(from: number) {
    for (let index = from; index < text.length; index++) {
      const place = placeOf(index);
      if (place) return place;
    }
    return undefined;
  }

  const lines: string[] = [];
  let start = 0;
  while (start < text.length && lines.length < limit) {
    const line = findPlace(start);
    let last = start;
    let next = text.length;
    while (next - last > 1) {
      const middle = Math.floor((last + next) / 2);
      const place = findPlace(middle);
      if (line && place && (place.top + place.bottom) / 2 > line.bottom) next = middle;
      else last = middle;
    }
    lines.push(text.slice(start, next));
    start = next;
  }
  return lines;
}
