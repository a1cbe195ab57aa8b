import { type ReactNode, type Ref, useId, useState } from 'react';
import { TextInput, type TextInputProps, type TextStyle, View, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { describeInput } from './describeInput';
import { fieldLook } from './fieldLook';

export interface InputRowProps extends Omit<TextInputProps, 'style'> {
  /** What is wrong with the text, for those who can't see it: whoever has the room for it draws it. */
  error?: string;
  errored?: boolean;
  icon?: ReactNode;
  onIconPressed?: () => void;
  /** What a screen reader says in place of the icon. */
  iconLabel?: string;
  iconTestID?: string;
  ref?: Ref<TextInput>;
}

interface InputRowLooks {
  row: ViewStyle;
  errored: ViewStyle;
  focused: ViewStyle;
  input: TextStyle;
  icon: ViewStyle;
}

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      borderWidth: 1,
      borderRadius: Number(theme?.components.input?.radius) || 0,
    },
    input: { ...fieldLook(theme), alignSelf: 'stretch' },
    icon: { alignItems: 'center', justifyContent: 'center', alignSelf: 'stretch' },
  });

const hidden = { display: 'none' } as const;

/** In browsers: they mark the text, and don't move what the field lies in. */
const keepsDrags = { onStartShouldSetResponder: () => true, onResponderTerminationRequest: () => false };

/** A line of text to type, with room for an icon at its end. */
export function InputRow({
  looks,
  error,
  errored = !!error,
  icon,
  onIconPressed,
  iconLabel,
  iconTestID = 'Input__IconButton',
  onFocus,
  onBlur,
  ...input
}: InputRowProps & { looks: InputRowLooks }) {
  const [isFocused, setIsFocused] = useState(false);
  const errorId = useId();
  const base = useThemedStyles(styles);

  return (
    <View style={[base.row, looks.row, errored && looks.errored, isFocused && looks.focused]}>
      <TextInput
        accessibilityLabel={input.placeholder}
        {...keepsDrags}
        {...describeInput(error, errorId, errored)}
        {...input}
        style={[base.input, looks.input]}
        onFocus={(event) => {
          setIsFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setIsFocused(false);
          onBlur?.(event);
        }}
      />
      {!!error && (
        <StyledText aria-hidden id={errorId} style={hidden}>
          {error}
        </StyledText>
      )}
      {icon && (
        <TouchableWrapper
          enablePressOffline
          accessibilityLabel={iconLabel}
          testID={iconTestID}
          onPress={onIconPressed}
          style={[base.icon, looks.icon]}
        >
          {icon}
        </TouchableWrapper>
      )}
    </View>
  );
}
