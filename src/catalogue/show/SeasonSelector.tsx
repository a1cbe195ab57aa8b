/*
 * Shows the chosen season's name in a box that opens a modal with all seasons of the show. The
 * choice itself belongs to the parent: it comes in as an id and goes back through the setter, and
 * only the open state is kept here. The box and the modal read the same options, so a season has
 * the same name in both.
 */
import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable } from 'react-native';
import type { Asset } from '@/common/asset';
import { sortByOrder } from '@/common/sort';
import { Icon } from '@/ui/icons/Icon';
import { SelectorModal } from '@/ui/modals/SelectorModal';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { getSeasonName } from './getSeasonName';

interface SeasonSelectorProps {
  seasons: Asset[];
  /**
   * Has to be the id of one of the seasons, or the box stays without a name.
   */
  selectedSeasonId: string;
  setSelectedSeasonId: (seasonId: string) => void;
}

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      columnGap: 12,
      maxWidth: 250,
      marginVertical: 25,
      padding: 12,
      borderRadius: Number(theme?.components.input?.radius) || 0,
      backgroundColor: theme?.colors.white10,
    },
    name: { flexShrink: 1, fontSize: 16, lineHeight: 22 },
  });

export function SeasonSelector({ seasons, selectedSeasonId, setSelectedSeasonId }: SeasonSelectorProps) {
  const looks = useThemedStyles(styles);
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  // Sorting a copy leaves the parent's array as it was. The index is counted after sorting, so a
  // season with neither name nor order in third place is numbered 3. The translator is a
  // dependency because it makes those names.
  const options = useMemo(
    () =>
      sortByOrder([...seasons])?.map((season, index) => ({
        label: getSeasonName(season, index, t),
        value: season.id,
      })),
    [seasons, t],
  );

  const selectedName = options?.find(({ value }) => value === selectedSeasonId)?.label;

  return (
    <>
      <Pressable
        testID="Show__SeasonSelectorDropdown"
        accessibilityRole="button"
        accessibilityLabel={selectedName}
        aria-expanded={isOpen}
        onPress={() => setIsOpen(true)}
        style={({ pressed }) => [looks.box, pressed && { opacity: 0.7 }]}
      >
        <StyledText weight="bold" numberOfLines={1} style={looks.name}>
          {selectedName}
        </StyledText>
        <Icon name="ChevronDown" width={20} />
      </Pressable>
      <SelectorModal
        label={t('common.season')}
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        data={options}
        selectedValue={selectedSeasonId}
        setValue={setSelectedSeasonId}
        bottomCrossTestId="SeasonSelector__CloseButton"
      />
    </>
  );
}
