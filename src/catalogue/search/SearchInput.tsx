/*
 * Shows typed text at once but tells the parent only after a pause. Each key goes through
 * `change`, which sets the shown text and restarts the debounced report; submitting and clearing
 * flush that report instead of waiting. The last reported text is remembered, so that a default
 * value which merely echoes it doesn't overwrite newer typing.
 */
import debounce from 'lodash-es/debounce';
import { useEffect, useMemo, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { TextInput, View } from 'react-native';
import { useGridLayout } from '@/catalogue/tiles/useGridLayout';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { Icon } from '@/ui/icons/Icon';
import { fieldLook } from '@/ui/inputs/fieldLook';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

interface SearchInputProps {
  /**
   * May change after mounting; a value other than the last reported text then replaces what the
   * field shows.
   */
  defaultValue?: string;
  /** Always the same function. */
  onSearchChange: (text: string) => void;
}

const PAUSE_MS = 300;

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      marginTop: 20,
      borderRadius: Number(theme?.components.input?.radius) || 0,
      backgroundColor: 'rgba(255, 255, 255, 0.08)',
    },
    sign: { marginHorizontal: 16 },
    input: { ...fieldLook(theme), height: 50, color: 'white' },
    clear: { justifyContent: 'center', height: 50, paddingHorizontal: 16 },
  });

export function SearchInput({ defaultValue = '', onSearchChange }: SearchInputProps) {
  const { t } = useTranslation();
  const looks = useThemedStyles(styles);
  const { margin } = useGridLayout();
  const [text, setText] = useState(defaultValue);

  const reported = useRef(defaultValue);
  // Memoised because the pending call and its timer belong to one debounced function: a new one on
  // each render would not restart the old one's pause. Flushing with nothing waiting reports
  // nothing.
  const report = useMemo(
    () =>
      debounce((changed: string) => {
        // Noted before the parent is told, since the parent may hand the text straight back as
        // `defaultValue`.
        reported.current = changed;
        onSearchChange(changed);
      }, PAUSE_MS),
    [onSearchChange],
  );
  // Drops a waiting report on unmounting, or when a new `onSearchChange` replaces the debounce.
  useEffect(() => () => report.cancel(), [report]);

  useEffect(() => {
    // Suppose 'fe' was reported and comes back as the default while the field already reads 'fer':
    // it equals the reported text, so 'fer' stays. A default of 'dog' differs and is shown.
    if (defaultValue !== reported.current) setText(defaultValue);
    reported.current = defaultValue;
  }, [defaultValue]);

  const change = (changed: string) => {
    setText(changed);
    report(changed);
  };
  const clear = () => {
    change('');
    // Reports the '' just queued, which has already taken the place of any text still waiting.
    report.flush();
  };

  return (
    <View style={[looks.box, { marginHorizontal: margin }]}>
      <Icon name="Search" width={20} color="#6e6e6e" style={looks.sign} />
      <TextInput
        accessibilityLabel={t('asset.search.searchPlaceholder')}
        autoCapitalize="none"
        autoCorrect={false}
        enterKeyHint="search"
        onChangeText={change}
        onSubmitEditing={() => report.flush()}
        placeholder={t('asset.search.searchPlaceholder')}
        placeholderTextColor="#6e6e6e"
        style={looks.input}
        testID="Search__SearchInput"
        value={text}
      />
      {text !== '' && (
        <TouchableWrapper
          enablePressOffline
          accessibilityLabel={t('common.clear')}
          onPress={clear}
          style={looks.clear}
          testID="Search__CloseIconButton"
        >
          <Icon name="Close" width={20} />
        </TouchableWrapper>
      )}
    </View>
  );
}
