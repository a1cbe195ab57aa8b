/*
 * Draws a row of tabs of equal share and tells the caller the index of a pressed one. It keeps no
 * state: the caller owns the selected index and must pass the new one back for the row to change.
 * The looks are laid over each other in three layers, the fixed base, the general theme colors and
 * what the variant changes, and the later layer wins. A separate helper lets a screen pick and
 * order its tabs beforehand.
 */
import { Pressable, type TextStyle, View, type ViewStyle } from 'react-native';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { FONT_SCALE_LIMIT } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

/**
 * The object and the type below share a name, so it serves as a value and as a type, and the plain
 * string 'greyed' fits the type as well.
 */
export const TabsVariant = {
  SETTINGS: 'settings',
  PLAN_VIEW: 'planView',
  PLAN_CARD: 'planCard',
  GREYED: 'greyed',
} as const;
export type TabsVariant = (typeof TabsVariant)[keyof typeof TabsVariant];

export interface Tab<Value extends string = string> {
  label: string;
  /**
   * Also the React key, so it must be unique within a row.
   */
  value: Value;
  /**
   * The label takes its place when it is missing or empty.
   */
  testId?: string;
}

interface TabsProps {
  tabs?: readonly Tab[];
  /**
   * A position in `tabs`. One outside the list leaves no tab selected and all of them open to a
   * press.
   */
  selectedTabIndex: number;
  onTabPress: (index: number) => void;
  variant?: TabsVariant;
  tabMaxWidth?: number;
}

interface Look {
  tab?: ViewStyle;
  activeTab: ViewStyle;
  label?: TextStyle;
  activeLabel?: TextStyle;
}

const baseLook = createStyles({
  row: { flexDirection: 'row', minHeight: 60 },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 4,
    borderBottomWidth: 1,
  },
  label: { fontSize: 14, lineHeight: 18, textAlign: 'center' },
});

/**
 * Gives only what a variant changes. `activeTab` is required because each variant has its own line
 * under the selected tab, while the other parts fall back on the layers below.
 */
function getLook(theme: AppTheme | undefined, variant: TabsVariant | undefined): Look {
  // White stands in while there is no theme or the theme lacks the color. String is needed for the
  // type, as one entry of the colors is a list.
  const color = (name: keyof AppTheme['colors']) => String(theme?.colors[name] ?? 'white');
  switch (variant) {
    case TabsVariant.PLAN_VIEW:
      // This maxWidth comes after `tabMaxWidth` in the style list of the tab, so in this variant
      // 100 wins over what the caller passes.
      return {
        tab: { maxWidth: 100, borderBottomColor: color('white20') },
        activeTab: { borderBottomColor: color('base'), borderBottomWidth: 2 },
        label: { ...theme?.fonts.bold, color: 'rgba(194, 194, 194, 0.6)' },
      };
    case TabsVariant.GREYED:
      return {
        tab: { borderBottomColor: color('white10') },
        activeTab: { borderBottomColor: color('base') },
        label: { color: color('white30') },
      };
    case TabsVariant.SETTINGS: {
      const accent = color('settingsBase');
      return { activeTab: { borderBottomColor: accent }, activeLabel: { color: accent } };
    }
    case TabsVariant.PLAN_CARD: {
      const accent = color('accent');
      return {
        activeTab: { borderBottomColor: accent },
        label: { color: color('black60') },
        activeLabel: { color: accent },
      };
    }
    default:
      return { activeTab: { borderBottomColor: color('black100') } };
  }
}

const styles = (theme: AppTheme | undefined, variant: TabsVariant | undefined) => {
  const { tab, activeTab, label, activeLabel } = getLook(theme, variant);
  // For GREYED the label is first black20 and then white30, so white30 is drawn. That variant has
  // no `activeLabel`, so its selected label turns white100 and bold.
  return {
    tab: [baseLook.tab, { borderBottomColor: theme?.colors.black10 ?? 'white' }, tab],
    activeTab,
    label: [baseLook.label, { color: theme?.colors.black20 ?? 'white' }, label],
    activeLabel: [theme?.fonts.bold, { color: theme?.colors.white100 ?? 'white' }, activeLabel],
  };
};

/** For each value the first tab that has it, or an empty one. */
export function getTabsByValuesInPassedOrder<Value extends string>(
  tabs: readonly Tab<Value>[],
  values: readonly Value[],
): Tab<Value>[] {
  // The result has the length and order of `values`: a tab not named there is dropped, and a value
  // named twice brings its tab twice.
  return values.map((value) => tabs.find((tab) => tab.value === value) ?? { label: '', value });
}

export function Tabs({ tabs, selectedTabIndex, onTabPress, variant, tabMaxWidth }: TabsProps) {
  const looks = useThemedStyles(styles, variant);
  // Without a list nothing is drawn, while an empty list still draws the row with its minimum
  // height.
  if (!tabs) return null;
  return (
    <View role="tablist" style={baseLook.row}>
      {tabs.map(({ label, value, testId }, index) => {
        const isActive = index === selectedTabIndex;
        return (
          <Pressable
            key={value}
            role="tab"
            aria-selected={isActive}
            aria-label={label}
            testID={testId || label}
            onPress={() => !isActive && onTabPress(index)}
            style={({ pressed }) => [
              { maxWidth: tabMaxWidth },
              looks.tab,
              isActive && looks.activeTab,
              pressed && !isActive && { opacity: 0.6 },
            ]}
          >
            <StyledText
              numberOfLines={2}
              maxFontSizeMultiplier={FONT_SCALE_LIMIT}
              style={[looks.label, isActive && looks.activeLabel]}
            >
              {label}
            </StyledText>
          </Pressable>
        );
      })}
    </View>
  );
}
