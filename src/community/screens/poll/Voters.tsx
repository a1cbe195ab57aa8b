/*
 * Lists the voters of one option and fetches them 20 at a time. The voters themselves live in the
 * Map that the parent owns, while the state here says only how the latest request stands. Mounting
 * asks for page 1 unless the Map already has an entry, and reaching the end of the list or
 * pressing retry asks for the page after the last one stored.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNewestRun } from '@/common/useNewestRun';
import { FlatListRef } from '@/ui/common/FlatListRef';
import { RetryMessage } from '@/ui/shell/RetryMessage';
import { hasFailed } from '../../client/CXFeedResponse';
import { NO_RESPONSES } from '../../client/constants';
import { READABLE_WIDTH } from '../../client/layout';
import type { ServedUser } from '../../client/served';
import { nameInitials } from '../../client/text';
import { STYLES, themeColors } from '../../client/theme';
import { useFeedClient } from '../../store/ContextProvider';
import { CXIcon } from '../../views/kit/CXIcon';
import { CXLoader } from '../../views/kit/CXLoader';
import { CXProfilePicture } from '../../views/kit/CXProfilePicture';
import { CXText } from '../../views/kit/CXText';

/**
 * Also the measure of a full page: a shorter one is taken as the last.
 */
const PAGE_SIZE = 20;

const looks = StyleSheet.create({
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 14 },
  list: { width: '100%', maxWidth: READABLE_WIDTH, alignSelf: 'center', paddingVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  name: { flex: 1, fontSize: 16, lineHeight: 22 },
});

export interface LoadedVoters {
  users: ServedUser[];
  page: number;
  isComplete: boolean;
}

interface VotersProps {
  pollId: string;
  optionId: string;
  /** By option; what comes is added. */
  loaded: Map<string, LoadedVoters>;
}

/** Those who have chosen an option, a page at a time. */
export function Voters({ pollId, optionId, loaded }: VotersProps) {
  const client = useFeedClient();
  // Read from the Map at each render. The Map is changed in place, so a change of status has to
  // bring about the render that shows new voters.
  const voters = loaded.get(optionId);
  const [status, setStatus] = useState<'loading' | 'failed' | 'done'>(voters ? 'done' : 'loading');
  const beginRun = useNewestRun();

  const load = useCallback(
    async (page: number) => {
      const run = beginRun();
      setStatus('loading');
      const answer = await client.getPollVotes({ pollId, votes: [optionId], page, pageSize: PAGE_SIZE });
      // An answer to an aborted run is dropped before it touches the Map or the status.
      if (run.aborted) return;
      if (hasFailed(answer)) {
        setStatus('failed');
        return;
      }
      const { votes = [], users = {} } = answer.data;
      // The request names one option, so the first entry is the one read. Its keys are counted
      // below, not the users found for them: 20 keys with 18 known users show 18 rows and still
      // leave page 2 to fetch. With exactly 20 voters, page 2 brings no keys and completes the
      // list.
      const keys = votes[0]?.users ?? [];
      // Read after the wait, so the page is added to what the Map holds by now.
      const before = loaded.get(optionId)?.users ?? [];
      loaded.set(optionId, {
        users: [...before, ...keys.flatMap((key) => users[key] ?? [])],
        page,
        isComplete: keys.length < PAGE_SIZE,
      });
      // Comes after the Map is written: this change draws the list again, and that render must
      // find the new entry.
      setStatus('done');
    },
    [client, pollId, optionId, loaded, beginRun],
  );

  useEffect(() => {
    if (!loaded.has(optionId)) load(1);
  }, [load, loaded, optionId]);

  // 1 while nothing is stored. A failure stores nothing, so after page 2 has arrived and page 3
  // failed, retry asks for 3 again.
  const next = (voters?.page ?? 0) + 1;
  const ends = {
    loading: <CXLoader style={{ padding: 20 }} />,
    failed: <RetryMessage onRetry={() => load(next)} />,
    done: null,
  };
  // Before the first page the loader or the retry message stands in the middle of the screen;
  // later the same element becomes the list's footer.
  if (!voters) return <View style={looks.centred}>{ends[status]}</View>;
  if (!voters.users.length) return <NobodyYet />;
  return (
    <FlatListRef
      data={voters.users}
      keyExtractor={({ uuid }) => uuid}
      renderItem={({ item }) => <Voter user={item} />}
      contentContainerStyle={looks.list}
      onEndReached={() => {
        // While a page is loading, the end of the list asks for nothing more, so no page is added
        // twice. After a failure only the retry button asks again.
        if (status === 'done' && !voters.isComplete) load(next);
      }}
      onEndReachedThreshold={0.1}
      ListFooterComponent={ends[status]}
    />
  );
}

const NobodyYet = () => (
  <View style={looks.centred}>
    <CXIcon drawing="Community" width={72} height={72} iconStyle={{ opacity: 0.6 }} />
    <CXText textStyle={{ fontSize: 16, fontFamily: STYLES.$FONT_TYPES.MEDIUM }}>{NO_RESPONSES}</CXText>
  </View>
);

const Voter = ({ user: { name, imageUrl, customTitle } }: { user: ServedUser }) => (
  <View style={looks.row}>
    <CXProfilePicture size={50} imageUrl={imageUrl} fallbackText={{ children: nameInitials(name) }} />
    <CXText maxLines={1} textStyle={[looks.name, { fontFamily: STYLES.$FONT_TYPES.MEDIUM }]}>
      {name}
      {!!customTitle && <CXText textStyle={{ color: themeColors().primary }}>{` • ${customTitle}`}</CXText>}
    </CXText>
  </View>
);
