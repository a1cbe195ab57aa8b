/*
 * Draws a titled list in which one row can be chosen, as a radio group for assistive technology.
 * It keeps no choice of its own: the caller passes the selected value in, hears of a press through
 * onSelect, and passes the new value back. An optional first row stands for choosing nothing.
 */
import { useTranslation } from 'react-i18next';
import { Pressable, View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';

interface ListItem<Value> {
  title: string;
  value: Value;
}

interface ModalListProps<Value> {
  header: string;
  data: readonly ListItem<Value>[];
  /**
   * Undefined marks the off row as active where there is one; otherwise no row is checked.
   */
  selectedItemValue?: Value;
  /** Without an item: off. */
  onSelect: (item?: ListItem<Value>) => void;
  /** Adds a row that chooses none. */
  isOff?: boolean;
}

const style = createStyles({
  column: { width: 300, maxWidth: '100%', marginHorizontal: '3%', marginBottom: 20 },
  header: { fontSize: 20, lineHeight: 28, fontWeight: '600', marginBottom: 15 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  text: { flexShrink: 1, fontSize: 17, lineHeight: 24 },
  faint: { opacity: 0.5 },
});

/**
 * Values serve both as React keys and for the comparison with the selected one, so they must be
 * unique within the data. Two equal values would both show as checked.
 */
export function ModalList<Value extends string | number>({
  header,
  data,
  selectedItemValue,
  onSelect,
  isOff,
}: ModalListProps<Value>) {
  const { t } = useTranslation();
  return (
    <View style={style.column} role="radiogroup" aria-label={header}>
      <StyledText weight="medium" style={style.header}>
        {header}
      </StyledText>
      {isOff && (
        <Row
          title={t('player.textTracks.off')}
          isActive={selectedItemValue === undefined}
          onPress={() => onSelect()}
        />
      )}
      {data.map((item) => (
        <Row
          key={item.value}
          title={item.title}
          isActive={item.value === selectedItemValue}
          onPress={() => onSelect(item)}
        />
      ))}
    </View>
  );
}

interface RowProps {
  title: string;
  isActive: boolean;
  onPress: () => void;
}

/**
 * A row that isn't chosen is faint and brightens while it is pressed; the chosen one stays bright
 * and has the check mark.
 */
const Row = ({ title, isActive, onPress }: RowProps) => (
  <Pressable
    testID="VideoPlayer__TrackItem"
    role="radio"
    aria-checked={isActive}
    onPress={onPress}
    style={({ pressed }) => [style.row, !isActive && !pressed && style.faint]}
  >
    <StyledText style={style.text}>{title}</StyledText>
    {isActive && <Icon name="Check" width={20} />}
  </Pressable>
);
