/*
 * Draws a titled group of checkboxes, one for each name in `data`. It keeps no state: the ticks
 * follow `selectedFilters`, and a press hands the parent a new array that it must pass back before
 * the tick changes.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { Icon } from '@/ui/icons/Icon';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

interface FilterListProps {
  title: string;
  /**
   * The names double as React keys, so they must be unique within the list.
   */
  data: string[];
  /** Where the texts of the names are found. */
  translationType: string;
  selectedFilters: string[];
  /**
   * Gets the whole new selection, not just the name that was pressed.
   */
  onSelect: (selected: string[]) => void;
}

const DIM = '#373737';

/**
 * Without a theme the tick is black.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    title: { marginTop: 30, marginBottom: 23, fontSize: 18, lineHeight: 24 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 16,
      paddingVertical: 18,
      borderTopWidth: 1,
      borderTopColor: DIM,
    },
    name: { flexShrink: 1, fontSize: 16, lineHeight: 24, textTransform: 'capitalize' },
    box: {
      alignItems: 'center',
      justifyContent: 'center',
      width: 24,
      height: 24,
      borderWidth: 2,
      borderRadius: 6,
      borderColor: DIM,
    },
    checked: { borderColor: theme?.colors.base, backgroundColor: theme?.colors.base },
    check: { color: theme?.colors.background ?? 'black' },
  });

/**
 * A row's text is looked up by the lowercased name: 'Happy' with translationType 'mood' reads
 * 'mood.happy' and falls back to 'Happy' when there is no such text. What is selected and reported
 * is the name as it came.
 */
export function FilterList({ title, data, translationType, selectedFilters, onSelect }: FilterListProps) {
  const { t } = useTranslation();
  const looks = useThemedStyles(styles);

  return (
    <View>
      <StyledText accessibilityRole="header" aria-level={2} weight="bold" style={looks.title}>
        {title}
      </StyledText>
      {data.map((name) => {
        const isSelected = selectedFilters.includes(name);
        // The old array is left unchanged. With ['a', 'b'] selected, pressing 'a' gives ['b'] and
        // pressing 'c' gives ['a', 'b', 'c'].
        const others = selectedFilters.filter((selected) => selected !== name);
        return (
          <TouchableWrapper
            key={name}
            testID="Filter__Item"
            enablePressOffline
            accessibilityRole="checkbox"
            accessibilityState={{ checked: isSelected }}
            onPress={() => onSelect(isSelected ? others : [...selectedFilters, name])}
            style={looks.row}
          >
            <StyledText style={looks.name}>{t(`${translationType}.${name.toLowerCase()}`, name)}</StyledText>
            <View style={[looks.box, isSelected && looks.checked]}>
              {isSelected && <Icon name="Check" width={16} color={looks.check.color} />}
            </View>
          </TouchableWrapper>
        );
      })}
    </View>
  );
}
