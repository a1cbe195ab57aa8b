/*
 * Shows a picked document in a web view that fills a modal card, under a head with its name; the
 * cross and the modal both close through onClose.
 */
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { WebView } from '@/platform/webView';
import { CardHead } from '../menus/CardHead';
import { cardLook, MenuModal } from '../menus/MenuModal';

interface PickedDocumentProps {
  name: string;
  /** Only this device knows it. */
  url: string;
  onClose(): void;
}

/** A document that hasn't been posted yet. */
export function PickedDocument({ name, url, onClose }: PickedDocumentProps) {
  // Keeps the end of the document clear of the device's bottom inset.
  const { bottom: paddingBottom } = useSafeAreaInsets();
  return (
    <MenuModal label={name} onClose={onClose}>
      <View style={[cardLook(), { flex: 1, paddingBottom }]}>
        <CardHead
          title={name}
          style={{ paddingHorizontal: 16 }}
          testID="CreatePost__CloseDocumentButton"
          onClose={onClose}
        />
        <WebView url={url} title={name} />
      </View>
    </MenuModal>
  );
}
