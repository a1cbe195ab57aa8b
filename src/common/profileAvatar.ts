const AVATAR_COLORS = [
  '#a60000',
  '#e06500',
  '#0061a6',
  '#00a685',
  '#a60059',
  '#7b00e0',
  '#3200a6',
  '#859900',
  '#d4c900',
  '#1ca600',
] as const;

/** The same name always gets the same colour. */
export function generateProfileColor(name?: string): string {
  if (!name) return AVATAR_COLORS[0];
  const first = name.charCodeAt(0);
  const second = name.length > 1 ? name.charCodeAt(1) : first;
  return AVATAR_COLORS[(first * second) % AVATAR_COLORS.length] ?? AVATAR_COLORS[0];
}

export function generateProfileInitials(name?: string) {
  // By characters: `slice` would cut an emoji in half.
  return name ? [...name].slice(0, 2).join('') : 'DE';
}
