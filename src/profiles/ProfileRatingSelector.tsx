/*
 * Renders the dropdown that sets a profile for everybody or for children, translating between the
 * parent's boolean and the options.
 */
import { useTranslation } from 'react-i18next';
import { SettingRowDropdownItem } from '@/ui/rows/SettingRowDropdownItem';
import { getContentRatingOptions, ProfileContentRating } from './contentRating';

interface ProfileRatingSelectorProps {
  isForKids: boolean;
  setIsForKids: (isForKids: boolean) => void;
}

export function ProfileRatingSelector({ isForKids, setIsForKids }: ProfileRatingSelectorProps) {
  const { t } = useTranslation();
  // Taken by position, so getContentRatingOptions must keep the option for kids in second place.
  const [all, kids] = getContentRatingOptions();
  return (
    <SettingRowDropdownItem
      text={t('profile.contentRating')}
      options={[all, kids]}
      selectedOption={isForKids ? kids : all}
      onChange={({ value }) => setIsForKids(value === ProfileContentRating.KIDS)}
    />
  );
}
