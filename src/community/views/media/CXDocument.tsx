/*
 * Lists documents as rows with an icon, a name and a line of details, cut to the first few until
 * the reader asks for the rest. The list hands its remaining props to each row along with the file
 * and its position, which a removal reports back. A press on a row goes one of two ways: a web
 * address is handed to openLink, while a file that only this device knows opens in PickedDocument
 * where the platform can show it. The host's onTap follows in both cases.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import { showsDocuments } from '@/platform/webView';
import { MIN_DOCUMENT_ITEM } from '../../client/constants';
import { openLink } from '../../client/links';
import type { ServedAttachment, ServedAttachmentMeta } from '../../client/served';
import { formatBytes } from '../../client/text';
import { STYLES, themeColors } from '../../client/theme';
import { RemoveButton } from '../kit/CancelButton';
import { CXButton, pressedLook } from '../kit/CXButton';
import { CXIcon } from '../kit/CXIcon';
import { CXText } from '../kit/CXText';
import type { CXButtonProps, CXIconProps } from '../kit/props';
import { FadeOut } from '../menus/FadeOut';
import { PickedDocument } from './PickedDocument';

interface DocumentRowProps {
  documentIcon?: CXIconProps;
  /**
   * Serves as width and height, 32 if left out; sizes in documentIcon win over it.
   */
  defaultIconSize?: number;
  /**
   * This and the next two count as yes when left out: only false hides the detail.
   */
  showPageCount?: boolean;
  showDocumentSize?: boolean;
  showDocumentFormat?: boolean;
  /**
   * Called after the opening, and also when there was nothing to open.
   */
  onTap?(): void;
  documentViewStyle?: StyleProp<ViewStyle>;
  documentTitleStyle?: StyleProp<TextStyle>;
  documentDetailStyle?: StyleProp<TextStyle>;
  showCancel?: boolean;
  /** Takes the position of the document to remove. */
  onCancel?(index: number): void;
  cancelButton?: CXButtonProps;
}

export interface CXDocumentProps extends DocumentRowProps {
  attachments: readonly ServedAttachment[];
  /** A long list starts with its first documents. */
  showMoreText?: boolean;
  showMoreTextStyle?: StyleProp<TextStyle>;
}

const looks = StyleSheet.create({
  list: { paddingHorizontal: 15, gap: 10 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 70,
    paddingHorizontal: 15,
    borderWidth: 1,
    borderRadius: 8,
  },
  file: { flex: 1, flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: 12 },
  texts: { flex: 1 },
  title: { fontSize: 16, lineHeight: 22 },
  details: { fontSize: 13, lineHeight: 18 },
  cancel: { width: 44, height: 44, marginRight: -10, borderWidth: 0, backgroundColor: 'transparent' },
  more: { alignSelf: 'flex-start', borderWidth: 0, backgroundColor: 'transparent' },
});

export function CXDocument({ attachments, showMoreText = true, showMoreTextStyle, ...row }: CXDocumentProps) {
  // Goes only from false to true: an expanded list stays so while it is mounted.
  const [isExpanded, setIsExpanded] = useState(false);
  // The comparison is strict, so a list of exactly MIN_DOCUMENT_ITEM gets no button. Were that 3,
  // five documents would show three rows and "+ 2 More".
  const isCut = showMoreText && !isExpanded && attachments.length > MIN_DOCUMENT_ITEM;
  const shown = isCut ? attachments.slice(0, MIN_DOCUMENT_ITEM) : attachments;
  return (
    <View style={looks.list}>
      {shown.map(({ attachmentMeta }, index) => (
        <DocumentRow key={`${attachmentMeta.url}_${index}`} {...row} file={attachmentMeta} index={index} />
      ))}
      {isCut && (
        <CXButton
          testID="Post__MoreDocumentsButton"
          text={{
            children: `+ ${attachments.length - MIN_DOCUMENT_ITEM} More`,
            textStyle: [{ color: themeColors().primary, fontSize: 16 }, showMoreTextStyle],
          }}
          onTap={() => setIsExpanded(true)}
          buttonStyle={looks.more}
        />
      )}
    </View>
  );
}

/** A file that only this device knows. */
const isPicked = (url: string) => /^(file|content|blob):/i.test(url);

/**
 * Leaves out what is unknown or unwanted: 2 pages with the size hidden give "2 Pages • PDF", and a
 * page count of 0 gives no page text at all. The format is a fixed word and isn't read from the
 * file.
 */
function describe(file: ServedAttachmentMeta, show: DocumentRowProps) {
  const { pageCount = 0, size } = file;
  const pages = pageCount > 0 && `${pageCount} ${pageCount > 1 ? 'Pages' : 'Page'}`;
  const details = [
    show.showPageCount !== false && pages,
    show.showDocumentSize !== false && !!size && formatBytes(size),
    show.showDocumentFormat !== false && 'PDF',
  ];
  // Filtering before joining keeps a bullet from standing next to a missing detail.
  return details.filter(Boolean).join(' • ');
}

interface FileProps extends DocumentRowProps {
  file: ServedAttachmentMeta;
  /**
   * The position in the full list too, since a cut list keeps its first documents. Cutting from
   * the front instead would make onCancel name the wrong one.
   */
  index: number;
}

/**
 * onCancel is taken out of the row's props because it needs the index bound to it. It stays
 * undefined if the host gave none, and RemoveButton then ignores the press.
 */
function DocumentRow({ file, index, onCancel, ...row }: FileProps) {
  const { secondaryText, separator, text } = themeColors();
  const { MEDIUM } = STYLES.$FONT_TYPES;
  const [isShown, setIsShown] = useState(false);
  const { name = '', url = '' } = file;
  // True for whatever isn't a picked file, and for a picked one only where showsDocuments holds.
  // When false, the row loses its link role and, without an onTap, is disabled as well.
  const isLink = !isPicked(url) || showsDocuments;
  const size = row.defaultIconSize;
  return (
    <>
      <View
        style={[
          looks.row,
          { borderColor: STYLES.$IS_DARK_THEME ? '#3a3a3a' : separator },
          row.documentViewStyle,
        ]}
      >
        <TouchArea
          accessibilityRole={isLink ? 'link' : undefined}
          testID="Post__DocumentItem"
          disabled={!isLink && !row.onTap}
          onPress={() => {
            // For a picked file isLink equals showsDocuments: where documents can't be shown, the
            // viewer stays closed and the press only reaches onTap.
            if (isPicked(url)) setIsShown(isLink);
            else if (url) openLink(url);
            row.onTap?.();
          }}
          style={({ pressed }) => [looks.file, pressed && pressedLook]}
        >
          <CXIcon
            drawing="Document"
            color={secondaryText}
            width={size ?? 32}
            height={size ?? 32}
            {...row.documentIcon}
          />
          <View style={looks.texts}>
            <CXText
              selectable={false}
              maxLines={1}
              textStyle={[looks.title, { color: text, fontFamily: MEDIUM }, row.documentTitleStyle]}
            >
              {name}
            </CXText>
            <CXText
              selectable={false}
              textStyle={[
                looks.details,
                { color: secondaryText, fontFamily: MEDIUM },
                row.documentDetailStyle,
              ]}
            >
              {describe(file, row)}
            </CXText>
          </View>
        </TouchArea>
        {/* Inside the link, an iPhone's screen reader wouldn't find it. */}
        {row.showCancel && (
          <RemoveButton
            {...row.cancelButton}
            testID="CreatePost__RemoveButton"
            buttonStyle={[looks.cancel, row.cancelButton?.buttonStyle]}
            onCancel={onCancel && (() => onCancel(index))}
          />
        )}
      </View>
      <FadeOut>
        {isShown && <PickedDocument name={name} url={url} onClose={() => setIsShown(false)} />}
      </FadeOut>
    </>
  );
}
