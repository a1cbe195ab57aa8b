/*
 * Shows a form with cancel and apply buttons above a list of moods. Edits gather in the form's own
 * state and reach the caller only when apply is pressed. The mood names come through
 * useGenresActions: a loader stands in until they arrive, a retry message after a failed request,
 * and an empty list draws nothing.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { ScreenLoader } from '@/ui/common/ScreenLoader';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { Modal } from '@/ui/modals/Modal';
import { RetryMessage } from '@/ui/shell/RetryMessage';
import { dimensions } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { FilterList } from './FilterList';
import { useGenresActions } from './useGenresActions';

/**
 * Undefined means that nothing was chosen for a field, an empty array that its last entry was
 * unticked. Only moods can be edited in the form; audio and subtitles come back as they were
 * passed in.
 */
export interface FilterChoice {
  audio?: string[];
  subtitles?: string[];
  moods?: string[];
}

interface FilterFormProps {
  selected: FilterChoice;
  onSelect: (choice: FilterChoice) => void;
  onCancel: () => void;
}

/**
 * Shared by the bar and the body, so that their edges line up on screens wider than 520.
 */
const column = {
  alignSelf: 'center',
  width: '100%',
  maxWidth: 520,
  paddingHorizontal: dimensions.gap,
} as const;
const looks = {
  bar: {
    ...column,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 8,
    minHeight: 50,
    marginBottom: 15,
  },
  // Gives way to the buttons.
  title: { flex: 1, fontSize: 18, lineHeight: 24, textAlign: 'center' },
  button: { fontSize: 16, lineHeight: 24 },
  cancel: { color: 'white' },
  body: { ...column, flexGrow: 1, paddingBottom: 40 },
} as const;

/**
 * The form's state lives below the modal, not here, so a fresh copy of `selected` is taken
 * whenever the modal mounts its children anew. The translation hook sits inside a prop but still
 * runs on every render, as hooks must.
 */
export const FilterModal = ({ isOpen, ...form }: FilterFormProps & { isOpen: boolean }) => (
  <Modal
    label={useTranslation().t('filter.filters')}
    transparent
    removePadding
    center={false}
    showCross={false}
    visible={isOpen}
    onClose={form.onCancel}
  >
    <FilterForm {...form} />
  </Modal>
);

/** Changes a copy: a cancelled edit leaves no trace. */
function FilterForm({ selected, onSelect, onCancel }: FilterFormProps) {
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  // `selected` is read only on mounting; a later change of it doesn't reach the copy. Each edit
  // spreads the old choice first, or audio and subtitles would be lost.
  const [choice, setChoice] = useState(selected);
  // The form isn't told whether the modal is open, so being mounted counts as open and missing
  // moods are asked for.
  const { moods, ask, isFetching, hasFailed } = useGenresActions(true);

  return (
    <>
      <View style={[looks.bar, { marginTop: top + 25 }]}>
        <LinkButton
          testID="Filter__CancelButton"
          hitSlop={12}
          onPress={onCancel}
          style={[looks.button, looks.cancel]}
        >
          {t('common.cancel')}
        </LinkButton>
        <StyledText accessibilityRole="header" weight="bold" numberOfLines={1} style={looks.title}>
          {t('filter.filters')}
        </StyledText>
        <LinkButton
          testID="Filter__ApplyButton"
          hitSlop={12}
          onPress={() => onSelect(choice)}
          style={looks.button}
        >
          {t('common.apply')}
        </LinkButton>
      </View>
      <ScrollViewRef contentContainerStyle={looks.body}>
        {moods ? (
          moods.length > 0 && (
            <FilterList
              title={t('filter.mood')}
              data={moods}
              translationType="mood"
              selectedFilters={choice.moods ?? []}
              onSelect={(selectedMoods) => setChoice({ ...choice, moods: selectedMoods })}
            />
          )
        ) : hasFailed ? (
          <RetryMessage onRetry={ask} isRetrying={isFetching} />
        ) : (
          <ScreenLoader loaderSize="large" />
        )}
      </ScrollViewRef>
    </>
  );
}
