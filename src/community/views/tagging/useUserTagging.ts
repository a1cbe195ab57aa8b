import { useEffect, useRef, useState } from 'react';
import { hasFailed } from '../../client/CXFeedResponse';
import { detectMentions, replaceLastMention } from '../../client/mentions';
import type { ServedUser } from '../../client/served';
import { useFeedClient } from '../../store/ContextProvider';

export interface UserTagging {
  /** Members offered for the mention being typed. */
  allTags: ServedUser[];
  /** A further page of them is on its way. */
  isLoading: boolean;
  /** For the text field's `onType`. */
  handleInputChange(text: string): void;
  handleLoadMore(): void;
  /** Puts the member in place of the typed word, and gives the new text. */
  tagUser(user: ServedUser): string;
  stopTagging(): void;
}

const PAGE_SIZE = 10;
const PAUSE_MS = 500;
const NOBODY: ServedUser[] = [];

/** Offers members while the viewer types "@" and a name. The text has its mentions in their markup. */
export function useUserTagging(text: string, setText: (text: string) => void): UserTagging {
  const client = useFeedClient();
  const [allTags, setAllTags] = useState(NOBODY);
  const [isLoading, setIsLoading] = useState(false);
  const typed = useRef<string>(undefined);
  /** The last page was full. */
  const hasMore = useRef(false);
  /** Another one with each change: what was asked before no longer counts. */
  const search = useRef({});
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function stopTagging() {
    clearTimeout(timer.current);
    search.current = {};
    setAllTags(NOBODY);
    setIsLoading(false);
  }

  async function load(page: number) {
    const { current } = search;
    // Not through the store: nobody is told of the connection while typing.
    const answer = await client.getTaggingList({
      searchName: typed.current ?? '',
      page,
      pageSize: PAGE_SIZE,
    });
    if (search.current !== current) return;
    const members = (!hasFailed(answer) && answer.data.members) || NOBODY;
    hasMore.current = members.length === PAGE_SIZE;
    setAllTags((held) => (page > 1 ? [...held, ...members] : members));
    setIsLoading(false);
  }

  return {
    allTags,
    isLoading,
    stopTagging,
    handleInputChange(next) {
      setText(next);
      const word = detectMentions(next).at(-1);
      // The same word after a change: the viewer has gone on without a mention.
      const isTyped = word !== undefined && word !== typed.current;
      typed.current = word;
      if (!isTyped) return stopTagging();
      clearTimeout(timer.current);
      search.current = {};
      timer.current = setTimeout(() => load(1), PAUSE_MS);
    },
    handleLoadMore() {
      if (isLoading || !hasMore.current) return;
      setIsLoading(true);
      load(allTags.length / PAGE_SIZE + 1);
    },
    tagUser({ name, sdkClientInfo }) {
      const { uuid } = sdkClientInfo ?? {};
      const tagged = replaceLastMention(text, typed.current ?? '', name, uuid ? `user_profile/${uuid}` : '');
      typed.current = undefined;
      stopTagging();
      setText(tagged);
      return tagged;
    },
  };
}
