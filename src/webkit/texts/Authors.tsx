import groupBy from 'lodash-es/groupBy.js';
import { useTranslation } from 'react-i18next';
import type { CrewMember } from '@/common/asset';
import { DetailsRow } from './DetailsRow';

interface AuthorsProps {
  authors?: CrewMember[];
  /** Most names of a role. */
  limit?: number;
  moveToSearch?: (name: string) => void;
}

/** The people behind a title, one row for each role. */
export function Authors({ authors, limit, moveToSearch }: AuthorsProps) {
  const { t } = useTranslation();
  return Object.entries(groupBy(authors, 'type')).map(([type, members]) => (
    <DetailsRow
      key={type}
      label={t(`asset.details.${type.toLowerCase()}`, type)}
      values={members.slice(0, limit || members.length).map(({ name }) => name)}
      onClick={moveToSearch}
    />
  ));
}
