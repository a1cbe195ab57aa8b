/*
 * Opens a small menu beside its trigger and closes it after a choice, a press outside or a request
 * to close. A press on the dots measures where they stand in the window, and the result is stored
 * as the panel's place. That place is also the open state: the modal exists just while it is set.
 * Disabled options are filtered out before anything else, so the height reckoned for the panel
 * fits the rows drawn.
 */
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, useWindowDimensions, View } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import { Icon } from '@/ui/icons/Icon';
import { ScreenModal } from '@/ui/modals/ScreenModal';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { colors } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

interface MenuOption {
  /**
   * Serves as the row's key as well, so two options of one menu mustn't share a text.
   */
  text: string;
  /** The menu still closes by then: a modal that it opens has to wait for that, or an iPhone won't show it. */
  onClick: () => void;
  optionTestID: string;
  /** Not shown. */
  disabled?: boolean;
}

interface MenuPopupProps {
  /** What the options are about. */
  subject: string;
  menuOptions: MenuOption[];
  menuTriggerTestID: string;
}

/**
 * Fixed, because the panel's height is reckoned from it before the panel is drawn. Rows of another
 * height would put a menu that opens upwards in the wrong place.
 */
const ROW_HEIGHT = 44;

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    outside: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
    panel: {
      position: 'absolute',
      paddingHorizontal: 16,
      borderRadius: Number(theme?.global.radius) || 0,
      backgroundColor: colors.menuPopupBgColor,
    },
    option: { justifyContent: 'center', height: ROW_HEIGHT },
    text: { fontSize: 13, lineHeight: 18, color: '#101010' },
  });

/** Three dots that open a few things to do right beside them. */
export function MenuPopup({ subject, menuOptions, menuTriggerTestID }: MenuPopupProps) {
  const { t } = useTranslation();
  const looks = useThemedStyles(styles);
  const window = useWindowDimensions();
  // Sits on a view marked as not collapsable, since Android may otherwise drop a view that only
  // wraps others and leave nothing to measure.
  const trigger = useRef<View>(null);
  const [place, setPlace] = useState<{ top: number; right: number }>();
  const options = menuOptions.filter(({ disabled }) => !disabled);
  // An empty subject is filtered out, so no colon is left hanging after the first word.
  const label = [t('asset.more'), subject].filter(Boolean).join(': ');
  const close = () => setPlace(undefined);

  // Closing only schedules a render, so the option's handler runs while the modal is still
  // mounted.
  const choose = (onClick: () => void) => {
    close();
    onClick();
  };

  // The measuring answers through a callback, so the menu opens a moment after the press, and not
  // at all without a mounted trigger.
  const open = () =>
    trigger.current?.measureInWindow((x, y, width, height) => {
      const below = y + height;
      const panelHeight = options.length * ROW_HEIGHT;
      // In a window 800 high, a trigger at 700 that is 24 high ends at 724. Three options need
      // 132, and 856 is too much, so the panel starts at 700 - 132 = 568 and ends where the
      // trigger begins.
      const hasRoom = below + panelHeight < window.height;
      // The right edges line up: in a window 390 wide, a trigger at 350 that is 24 wide leaves 16.
      setPlace({ top: hasRoom ? below : y - panelHeight, right: window.width - x - width });
    });

  return (
    <View ref={trigger} collapsable={false}>
      <TouchArea
        accessibilityRole="button"
        accessibilityLabel={label}
        aria-expanded={!!place}
        hitSlop={12}
        testID={menuTriggerTestID}
        onPress={open}
      >
        <Icon name="MoreVertical" />
      </TouchArea>
      {place && (
        <ScreenModal
          label={label}
          transparent
          statusBarTranslucent
          animationType="fade"
          onRequestClose={close}
        >
          <Pressable
            testID="MenuPopup__Backdrop"
            tabIndex={-1}
            accessible={false}
            onPress={close}
            style={looks.outside}
          />
          <View role="menu" style={[looks.panel, place]}>
            {options.map(({ text, onClick, optionTestID }) => (
              <Pressable
                key={text}
                accessibilityRole="menuitem"
                accessibilityLabel={text}
                testID={optionTestID}
                onPress={() => choose(onClick)}
                style={({ pressed }) => [looks.option, pressed && { opacity: 0.6 }]}
              >
                <StyledText style={looks.text}>{text}</StyledText>
              </Pressable>
            ))}
          </View>
        </ScreenModal>
      )}
    </View>
  );
}
