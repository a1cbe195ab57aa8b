import { useTranslation } from 'react-i18next';
import type { CrewMember } from '@/common/asset';
import { groupCrew } from '@/common/groupCrew';
import { DetailsRow } from './DetailsRow';

interface AuthorsProps {
  /** Null, as backends say it, is none. */
  authors?: CrewMember[] | null;
  /** Most names of a role. */
  limit?: number;
  moveToSearch?: (name: string) => void;
}

/** The people behind a title, one row for each role. */
export function Authors({ authors, limit, moveToSearch }: AuthorsProps) {
  const { t } = useTranslation();
  return groupCrew(authors ?? []).map(({ type, members }) => (
    <DetailsRow
      key={type}
      label={t(`asset.details.${type.toLowerCase()}`, type)}
      values={members.slice(0, limit || members.length).map(({ name }) => name)}
      onClick={moveToSearch}
    />
  ));
}
