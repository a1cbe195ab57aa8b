/*
 * Lists the episodes and jumps once to the one that is playing. The jump waits for the list to
 * report a content size; isPlaced remembers it in a ref, so no render follows, and a failed jump
 * clears it for another try.
 */
import { useRef } from 'react';
import type { FlatList } from 'react-native';
import type { Asset } from '@/common/asset';
import { FlatListRef } from '@/ui/common/FlatListRef';
import { EpisodeElement } from './EpisodeElement';

interface EpisodeListProps {
  episodes: readonly Asset[];
  playingId?: string;
  onSelect: (episode: Asset) => void;
}

const list = { flex: 1 };

/** Opens at the episode that is playing. */
export function EpisodeList({ episodes, playingId, onSelect }: EpisodeListProps) {
  const handle = useRef<FlatList<Asset>>(null);
  const playingIndex = episodes.findIndex(({ id }) => id === playingId);
  // Neither the first episode (0) nor one that isn't in the list (-1) needs a jump.
  const isPlaced = useRef(playingIndex < 1);

  // Rows up to the playing one are rendered at the start, so that the jump has measured rows to go
  // by: index 14 gives 15 rows, index -1 gives 10.
  return (
    <FlatListRef
      ref={handle}
      style={list}
      data={episodes}
      keyExtractor={({ id }) => id}
      initialNumToRender={Math.max(playingIndex + 1, 10)}
      onContentSizeChange={() => {
        if (isPlaced.current) return;
        // Set before the jump, because scrollToIndex may call onScrollToIndexFailed at once; set
        // afterwards, it would undo the reset made there. Later changes of the size then leave the
        // viewer's own scrolling alone.
        isPlaced.current = true;
        handle.current?.scrollToIndex({ index: playingIndex, animated: false });
      }}
      // Not measured yet: the next change of the size tries again.
      onScrollToIndexFailed={() => {
        isPlaced.current = false;
      }}
      renderItem={({ item, index }) => (
        <EpisodeElement
          episode={item}
          index={index + 1}
          isCurrentlyPlayedEpisode={item.id === playingId}
          onPress={() => onSelect(item)}
        />
      )}
    />
  );
}
