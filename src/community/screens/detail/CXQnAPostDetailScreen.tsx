/*
 * Wraps the shared post detail in its providers, with headings switched on and a footer made for
 * questions.
 */
import { QnAPostFooter } from '../../views/card/QnAPostFooter';
import type { FeedScreenProps } from '../routes';
import { PostDetail } from './PostDetail';
import { PostDetailProviders } from './PostDetailProviders';

/**
 * Created once, outside the component, so each render passes the same element.
 */
const footer = <QnAPostFooter />;

/** Of the question feed: a question with its answers. */
export const CXQnAPostDetailScreen = (props: FeedScreenProps<'PostDetail'>) => (
  <PostDetailProviders {...props}>
    <PostDetail isHeadingEnabled cxPostCustomFooter={footer} />
  </PostDetailProviders>
);
