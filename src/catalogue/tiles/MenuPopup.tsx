import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Modal, Pressable, useWindowDimensions, View } from 'react-native';
import { DOUBLE_TAP } from '@/common/constants';
import { TouchArea } from '@/platform/touchArea';
import { Icon } from '@/ui/icons/Icon';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { colors } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

interface MenuOption {
  text: string;
  onClick: () => void;
  optionTestID?: string;
  /** Not shown. */
  disabled?: boolean;
}

interface MenuPopupProps {
  menuOptions: MenuOption[];
  menuTriggerTestID?: string;
}

const ROW_HEIGHT = 40;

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
export function MenuPopup({ menuOptions, menuTriggerTestID }: MenuPopupProps) {
  const { t } = useTranslation();
  const looks = useThemedStyles(styles);
  const window = useWindowDimensions();
  const trigger = useRef<View>(null);
  const [place, setPlace] = useState<{ top: number; right: number }>();
  const [isChosen, setIsChosen] = useState(false);
  const options = menuOptions.filter(({ disabled }) => !disabled);
  const close = () => setPlace(undefined);

  /** The choice can take away the row and this menu with it, which first keeps a second tap from what lies beneath. */
  const choose = (onClick: () => void) => {
    setIsChosen(true);
    setTimeout(() => {
      setIsChosen(false);
      close();
      onClick();
    }, DOUBLE_TAP);
  };

  const open = () =>
    trigger.current?.measureInWindow((x, y, width, height) => {
      const below = y + height;
      const panelHeight = options.length * ROW_HEIGHT;
      const hasRoom = below + panelHeight < window.height;
      setPlace({ top: hasRoom ? below : y - panelHeight, right: window.width - x - width });
    });

  return (
    <View ref={trigger} collapsable={false}>
      <TouchArea
        accessibilityRole="button"
        accessibilityLabel={t('asset.more')}
        aria-expanded={!!place}
        hitSlop={12}
        testID={menuTriggerTestID}
        onPress={open}
      >
        <Icon name="MoreVertical" />
      </TouchArea>
      {place && (
        <Modal transparent statusBarTranslucent animationType="fade" onRequestClose={close}>
          {!isChosen && (
            <>
              <Pressable tabIndex={-1} accessible={false} onPress={close} style={looks.outside} />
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
            </>
          )}
        </Modal>
      )}
    </View>
  );
}
