import ReactSelect, { type GroupBase, type Props, type StylesConfig } from 'react-select';
import { darkSelectStyles, plainSelectStyles, type SelectTheme, selectTheme } from './selectStyles';

type SelectProps<Option, IsMulti extends boolean, Group extends GroupBase<Option>> = Props<
  Option,
  IsMulti,
  Group
> & {
  /** The look for dark pages, which is the default; otherwise the control's own. */
  useCustomStyles?: boolean;
  /** Only for dark pages. */
  width?: string | number;
  appTheme?: SelectTheme;
  /** Anything but "base" takes the colour of the settings. */
  type?: string;
};

export function Select<
  Option = unknown,
  IsMulti extends boolean = false,
  Group extends GroupBase<Option> = GroupBase<Option>,
>({
  useCustomStyles = true,
  width = '100%',
  appTheme,
  type = 'base',
  ...select
}: SelectProps<Option, IsMulti, Group>) {
  const styles: StylesConfig<Option, IsMulti, Group> = useCustomStyles
    ? darkSelectStyles(appTheme, width)
    : plainSelectStyles(appTheme);
  return <ReactSelect {...select} styles={styles} theme={selectTheme(appTheme, type)} />;
}
