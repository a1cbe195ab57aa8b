/*
 * Lists the sorting options as radio choices and hands the pressed one to the caller. Which option
 * looks checked comes from local state alone, so none is marked at first.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { SORTING_OPTIONS, type SortingOption, type SortingValue } from '@/common/constants';
import { StyledText } from '@/ui/theme/StyledText';
import { useTheme } from '@/ui/theme/useTheme';
import { ListModal } from './ListModal';
import { ModalLink } from './ModalLink';

interface SortModalProps {
  isOpen: boolean;
  onSelect: (option: SortingOption) => void;
  onCancel: () => void;
}

const titleLook = { marginBottom: 12, fontSize: 20, lineHeight: 26 } as const;

export function SortModal({ isOpen, onSelect, onCancel }: SortModalProps) {
  const { t } = useTranslation();
  // Undefined without a theme; ModalLink then draws the checked option in its default colour too.
  const activeColor = useTheme()?.colors.base;
  // Outlives a closed modal as long as this component stays mounted, so the last choice is still
  // marked on reopening.
  const [pressed, setPressed] = useState<SortingValue>();

  // Also serves as the modal's onClose, so closing it by the cross removes the mark as well.
  const cancel = () => {
    setPressed(undefined);
    onCancel();
  };

  return (
    <ListModal label={t('filter.sortBy')} isOpen={isOpen} onClose={cancel}>
      <StyledText accessibilityRole="header" weight="bold" style={titleLook}>
        {t('filter.sortBy')}
      </StyledText>
      {SORTING_OPTIONS.map((option) => (
        <ModalLink
          key={option.value}
          testID="Sort__Item"
          accessibilityRole="radio"
          accessibilityState={{ checked: option.value === pressed }}
          text={'labelKey' in option ? t(option.labelKey) : option.label}
          color={option.value === pressed ? activeColor : undefined}
          onPress={() => {
            setPressed(option.value);
            onSelect(option);
          }}
        />
      ))}
    </ListModal>
  );
}
