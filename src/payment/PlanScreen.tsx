// TEMPORARY: a colleague writes this file.
export function PlanScreen() {
  return null;
}
