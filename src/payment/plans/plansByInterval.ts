import type { PlanOption, PlansByInterval } from './records';

const OTHER = 'OTHER';

export function mapPlansByInterval(options: readonly PlanOption[] = []): PlansByInterval | undefined {
  const groups: PlansByInterval = {};
  const groupOf = (key: string) => {
    groups[key] ??= [];
    return groups[key];
  };
  for (const option of options) {
    if (!option.intervalType) continue;
    // Also made for a unit that nothing is billed every one of: its tab says so.
    const group = groupOf(option.intervalType);
    (Number(option.interval) === 1 ? group : groupOf(OTHER)).push(option);
  }
  return options.length > 0 ? groups : undefined;
}

export function orderTabs<Key extends string>(keys?: readonly Key[]) {
  return keys && [...keys.filter((key) => key !== OTHER), ...keys.filter((key) => key === OTHER)];
}
