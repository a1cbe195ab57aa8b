import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { WebView } from '@/platform/webView';
import { STYLES } from '../../client/theme';
import { CXButton } from '../kit/CXButton';
import { CXText } from '../kit/CXText';
import { cardLook, MenuModal } from '../menus/MenuModal';

interface PickedDocumentProps {
  name: string;
  /** Only this device knows it. */
  url: string;
  onClose(): void;
}

const looks = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', paddingLeft: 16 },
  name: { flex: 1, fontSize: 16 },
  close: { width: 44, height: 44, borderWidth: 0, backgroundColor: 'transparent' },
});

/** A document that hasn't been posted yet. */
export function PickedDocument({ name, url, onClose }: PickedDocumentProps) {
  const { bottom: paddingBottom } = useSafeAreaInsets();
  return (
    <MenuModal label={name} onClose={onClose}>
      <View style={[cardLook(), { flex: 1, paddingBottom }]}>
        <View style={looks.head}>
          <CXText
            accessibilityRole="header"
            maxLines={1}
            textStyle={[looks.name, { fontFamily: STYLES.$FONT_TYPES.MEDIUM }]}
          >
            {name}
          </CXText>
          <CXButton
            accessibilityLabel="Close"
            testID="CreatePost__CloseDocumentButton"
            icon={{ drawing: 'Close' }}
            onTap={onClose}
            buttonStyle={looks.close}
          />
        </View>
        <WebView url={url} title={name} />
      </View>
    </MenuModal>
  );
}
