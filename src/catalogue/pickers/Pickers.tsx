/*
 * Keeps the three pickers mounted side by side and turns their answers into changes of the stored
 * filters. `open` names the visible one, and none is visible when it is undefined. A choice is
 * dispatched first, then the listing opens and the picker closes. Cancelling the sort or filter
 * picker away from the listing clears the fields of that picker.
 */
import { useRoute } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import type { SortingOption } from '@/common/constants';
import { HomeScreenNames } from '@/core/navigation/screenNames';
import { type AppFilters, setAppFilters } from '@/core/store/appActions';
import { selectFilters } from '@/core/store/appSelectors';
import { type FilterChoice, FilterModal } from './filter/FilterModal';
import { GenresModal } from './genres/GenresModal';
import { SortModal } from './SortModal';

export type Picker = 'sort' | 'filter' | 'genres';

interface PickersProps {
  open?: Picker;
  onClose: () => void;
  /** Shows what the new choice finds. */
  openListing: () => void;
}

/**
 * An option's value is either a direction or a field: 'ASC' gives NAME with ASC, while a value
 * other than 'ASC' and 'DESC' becomes the field itself, sorted DESC.
 */
const toSorting = ({ value }: SortingOption): AppFilters =>
  value === 'ASC' || value === 'DESC'
    ? { sortField: 'NAME', sortOrder: value }
    : { sortField: value, sortOrder: 'DESC' };

/** What the viewer chooses here is kept in the store, where the listing finds it. */
export function Pickers({ open, onClose, openListing }: PickersProps) {
  const dispatch = useDispatch();
  const isOnListing = useRoute().name === HomeScreenNames.filters;
  const filters = useSelector(selectFilters) ?? {};

  const choose = (change: AppFilters) => {
    dispatch(setAppFilters(change));
    openListing();
    onClose();
  };

  const applyFilters = ({ audio: audios, subtitles, moods }: FilterChoice) => {
    // With all three undefined there is nothing to store, so the picker only closes. An empty
    // array is truthy, so unticking the last mood still counts as a choice.
    if (audios || subtitles || moods) choose({ audios, subtitles, moods });
    else onClose();
  };

  /** A page shows everything, so what was chosen before has no use there. */
  const cancel = (cleared: AppFilters) => {
    if (!isOnListing) dispatch(setAppFilters(cleared));
    onClose();
  };

  return (
    <>
      <SortModal
        isOpen={open === 'sort'}
        onSelect={(option) => choose(toSorting(option))}
        onCancel={() => cancel({ sortField: undefined, sortOrder: undefined })}
      />
      <FilterModal
        isOpen={open === 'filter'}
        selected={{ audio: filters.audios, subtitles: filters.subtitles, moods: filters.moods }}
        onSelect={applyFilters}
        onCancel={() => cancel({ audios: undefined, subtitles: undefined, moods: undefined })}
      />
      <GenresModal
        isOpen={open === 'genres'}
        shouldDisplayResetItem={!!filters.genres?.length}
        onSelect={(genre) => choose({ genres: [genre] })}
        onReset={() => {
          // Stores an empty list and stays on the current screen, as openListing isn't called.
          dispatch(setAppFilters({ genres: [] }));
          onClose();
        }}
        onClose={onClose}
      />
    </>
  );
}
