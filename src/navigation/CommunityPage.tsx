// TEMPORARY: a colleague writes this file.
export function CommunityPage() {
  return null;
}
