/*
 * Draws one of two headers for the topic screen: a title with the number chosen, or a search
 * field. Which one depends only on `search`, which the parent holds and changes through
 * `onSearch`.
 */
import { STYLES } from '../../client/theme';
import { CXHeader } from '../../views/header/CXHeader';
import { SearchHeader } from '../../views/header/SearchHeader';
import { CXButton } from '../../views/kit/CXButton';

interface TopicHeaderProps {
  /** Of the chosen topics. */
  count: number;
  /** Absent while nobody searches. */
  search: string | undefined;
  /**
   * An empty string opens the search, undefined closes it.
   */
  onSearch(text: string | undefined): void;
  onBackPress(): void;
}

export function TopicHeader({ count, search, onSearch, onBackPress }: TopicHeaderProps) {
  const { $TOPICS_STYLE: host } = STYLES;
  // Compared with undefined because an empty string is an open field; a plain truth test would
  // close it when the last letter is deleted.
  if (search !== undefined) {
    // The host's other field settings may override `autoFocus`, but not the props after them.
    const { style, ...field } = host.searchTextStyle ?? {};
    return (
      <SearchHeader
        autoFocus
        {...field}
        textValueStyle={style}
        inputText={search}
        placeholderText={host.searchTextPlaceholder ?? 'Search...'}
        onType={onSearch}
        onBackPress={() => onSearch(undefined)}
      />
    );
  }
  return (
    <CXHeader
      heading={host.selectTopicHeaderPlaceholder ?? 'Select Topic'}
      headingTextStyle={host.selectTopicHeader}
      subHeading={count ? `${count} selected` : undefined}
      showBackArrow
      onBackPress={onBackPress}
      rightComponent={
        <CXButton
          accessibilityLabel="Search"
          testID="Topics__SearchButton"
          icon={{ drawing: 'Search' }}
          onTap={() => onSearch('')}
          buttonStyle={{ width: 44, height: 44, borderWidth: 0, backgroundColor: 'transparent' }}
        />
      }
    />
  );
}
