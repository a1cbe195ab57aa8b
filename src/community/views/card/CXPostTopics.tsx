/*
 * Shows the names of a post's topics as small tinted boxes. The post holds just ids, so the names
 * are looked up in the store, joined into one string there and split again for drawing.
 */
import { View } from 'react-native';
import { STYLES } from '../../client/theme';
import { useAppSelector } from '../../store/ContextProvider';
import { CXText } from '../kit/CXText';
import { useCXPostContext } from './CXPostContext';

export function CXPostTopics() {
  // An id the store doesn't know yet adds nothing: ['topic1', 'unknown'] with a stored topic1
  // named "Series" gives "Series". Once a name arrives, the string changes and the row is drawn
  // anew.
  const { topics } = useCXPostContext().post;
  // As one text: every page of posts brings a new table of topics, mostly with the same names.
  const names = useAppSelector(({ feed }) => topics.flatMap((id) => feed.topics[id]?.name ?? []).join('\n'));
  const { box, text } = STYLES.$POST_LIST_STYLE.postContent?.postTopicStyle ?? {};
  // Leaves out the whole row, so its top margin takes no space.
  if (!names) return null;
  return (
    <View
      style={{ flexDirection: 'row', flexWrap: 'wrap', columnGap: 5, marginTop: 10, paddingHorizontal: 15 }}
    >
      {names.split('\n').map((name, index) => (
        <View
          key={index}
          style={[
            { marginTop: 10, borderRadius: 5, backgroundColor: `hsla(${STYLES.$HUE}, 75%, 59%, 0.1)` },
            box,
          ]}
        >
          <CXText
            selectable={false}
            textStyle={[
              { color: STYLES.$COLORS.PRIMARY, fontSize: 14, paddingVertical: 2, paddingHorizontal: 8 },
              text,
            ]}
          >
            {name}
          </CXText>
        </View>
      ))}
    </View>
  );
}
