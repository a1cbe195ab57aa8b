/*
 * Draws one post from top to bottom. `CXPost` puts its props into a context, and `PostBody` and
 * the parts below read them from there, so no part is handed the post directly. A part without
 * content is left out.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { CUSTOM_ATTACHMENT_TYPE } from '../../client/constants';
import { READABLE_WIDTH } from '../../client/layout';
import { themeColors } from '../../client/theme';
import { CXPostMedia } from '../media/CXPostMedia';
import { CXPostContent } from './CXPostContent';
import { CXPostContextProvider, type CXPostProps, useCXPostContext } from './CXPostContext';
import { CXPostFooter } from './CXPostFooter';
import { CXPostHeader } from './CXPostHeader';
import { CXPostHeading } from './CXPostHeading';
import { CXPostTopics } from './CXPostTopics';
import { CXPostTopResponse } from './CXPostTopResponse';

/** A post as a card. It is drawn again only for other properties, so their records are to be kept. */
export const CXPost = memo((props: CXPostProps) => (
  <CXPostContextProvider {...props}>
    <PostBody />
  </CXPostContextProvider>
));

function PostBody() {
  const { post, isHeadingEnabled, isTopResponse, customFooter, customWidgetPostView, hideTopicsView } =
    useCXPostContext();
  // `every` is true for an empty list, so without this check a post of text alone would be taken
  // for a custom one.
  const hasAttachments = post.attachments.length > 0;
  if (
    hasAttachments &&
    post.attachments.every(({ attachmentType }) => attachmentType === CUSTOM_ATTACHMENT_TYPE)
  ) {
    // Replaces the whole card, header and footer included. One attachment of another type is
    // enough to keep the normal card.
    return customWidgetPostView;
  }

  return (
    <View
      style={{
        alignSelf: 'center',
        width: '100%',
        maxWidth: READABLE_WIDTH,
        paddingTop: 10,
        marginBottom: 10,
        backgroundColor: themeColors().background,
        // Letters can carry accents without end, which would cover the posts around.
        overflow: 'hidden',
      }}
    >
      <CXPostHeader />
      {!hideTopicsView && post.topics.length > 0 && <CXPostTopics />}
      {isHeadingEnabled && !!post.heading && <CXPostHeading />}
      {!!post.text && <CXPostContent />}
      {hasAttachments && <CXPostMedia />}
      {isTopResponse && <CXPostTopResponse />}
      {customFooter ?? <CXPostFooter />}
    </View>
  );
}
