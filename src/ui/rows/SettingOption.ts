import type { IconName } from '@/ui/icons/Icon';

/** One entry of a dropdown. */
export interface SettingOption<Value extends string = string> {
  label: string;
  value: Value;
  /** Shown below the row while the option is selected. */
  subLabel?: string;
  icon?: IconName;
}
