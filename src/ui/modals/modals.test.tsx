/*
 * Tests the overlays as a user meets them: by cross, back key, backdrop, link and option. Where
 * only the native side would speak, as for the back key or the end of a fade, the tests call the
 * props of the native modal themselves. The bottom sheet runs on fake timers, so its fading can be
 * stopped halfway.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Modal as NativeModal, Text } from 'react-native';
import { navigationRef } from '@/core/navigation/navigationRef';
import { Description } from '@/ui/common/Description';
import { renderUi } from '@/ui/renderUi';
import { BottomModal } from './BottomModal';
import { BottomSheet } from './BottomSheet';
import { BottomSheetHost } from './BottomSheetHost';
import { Modal } from './Modal';
import { Popup } from './Popup';
import { SelectorModal } from './SelectorModal';

/**
 * Throws when no native modal is rendered, so pressing the key also proves that there is one.
 */
const pressBackKey = () => screen.UNSAFE_getByType(NativeModal).props.onRequestClose?.();

test.each([
  ['cornerCross', true, 1],
  ['bottomCross', true, 1],
  ['cornerCross', false, 0],
  ['bottomCross', false, 0],
] as const)(
  'a modal with the %s (shown: %s) closes by the back key too',
  (closeVariant, showCross, crosses) => {
    const onClose = jest.fn();
    renderUi(
      <Modal label="Title" visible onClose={onClose} closeVariant={closeVariant} showCross={showCross}>
        <Text>Body</Text>
      </Modal>,
    );
    const found = screen.queryAllByRole('button', { name: 'Close' });
    expect(found).toHaveLength(crosses);
    for (const cross of found) fireEvent.press(cross);
    pressBackKey();
    // One call for each cross and one for the back key: 1 + 1 = 2 with a cross, 0 + 1 = 1 without.
    expect(onClose).toHaveBeenCalledTimes(crosses + 1);
  },
);

test('a modal that nobody can close shows no cross', () => {
  renderUi(<Modal label="Title" visible closeVariant="bottomCross" />);
  expect(screen.queryByRole('button')).toBeNull();
  // There is no onClose to call here; the key passes the test by not throwing.
  pressBackKey();
});

test('a modal leaves the page when it has faded', () => {
  const modal = (visible: boolean) => <Modal label="Title" visible={visible} />;
  const find = () => screen.UNSAFE_queryByType(NativeModal);
  const { change } = renderUi(modal(false));
  expect(find()).toBeNull();
  change(modal(true));
  change(modal(false));
  // The modal is still mounted here, with visible false. Only onDismiss takes it out, so that the
  // fade has something to show.
  act(() => find()?.props.onDismiss());
  expect(find()).toBeNull();
  // Its removal must not be final: shown again, it has to mount anew.
  change(modal(true));
  expect(find()?.props.visible).toBe(true);
});

const text = <Description content="See https://example.com/a" />;
const doNothing = () => {};

test.each([
  {
    name: 'sheet',
    overlay: (
      <BottomModal isVisible onClose={doNothing} label="Details">
        {text}
      </BottomModal>
    ),
  },
  { name: 'popup', overlay: <Popup isVisible header="Details" onClose={doNothing} content={text} /> },
  { name: 'modal', overlay: <Modal label="Details">{text}</Modal> },
])('a $name makes way for the page that a link in it opens, and is there again after it', ({ overlay }) => {
  // SCREEN comes last and is the open route, with the overlay in it. WEB_VIEW has to be named as
  // well, since the navigator knows just the routes listed here.
  renderUi(overlay, { routes: ['WEB_VIEW', 'SCREEN'] });
  fireEvent.press(screen.getByRole('link'));
  // Hidden but still mounted, because its screen has lost the focus while its owner still wants it
  // shown.
  expect(screen.UNSAFE_getByType(NativeModal).props.visible).toBe(false);
  act(() => navigationRef.goBack());
  expect(screen.getByRole('link')).toBeVisible();
});

test('the selector hands over the pressed option, also the selected one, and closes', () => {
  // Both callbacks write into one list, which proves their order as well: the value first, then
  // the closing.
  const calls: unknown[] = [];
  const selector = (data: { label: string; value: number }[]) => (
    <SelectorModal
      isOpen
      label="Season"
      data={data}
      selectedValue={1}
      setValue={(value) => calls.push(value)}
      onClose={() => calls.push('closed')}
    />
  );
  const { change } = renderUi(
    selector([
      { label: 'Season 1', value: 1 },
      { label: 'Season 2', value: 2 },
    ]),
  );
  fireEvent.press(screen.getByRole('radio', { name: 'Season 1', checked: true }));
  fireEvent.press(screen.getByRole('radio', { name: 'Season 2', checked: false }));
  expect(calls).toEqual([1, 'closed', 2, 'closed']);

  // isOpen is still true, yet without options there is no modal.
  change(selector([]));
  expect(screen.UNSAFE_queryByType(NativeModal)).toBeNull();
});

test('the bottom sheet keeps its backdrop until it has faded, also when it opens again meanwhile', async () => {
  jest.useFakeTimers();
  const onBackdropPress = jest.fn();
  const sheet = (active: boolean, content?: string) => (
    <BottomSheetHost>
      <BottomSheet
        active={active}
        backdrop
        render={content && <Text>{content}</Text>}
        onBackdropPress={onBackdropPress}
      />
    </BottomSheetHost>
  );
  // The async act also lets pending promises finish before the test looks again.
  const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
  const backdrop = () => screen.queryByTestId('BottomSheet__Backdrop', { includeHiddenElements: true });

  const { change } = renderUi(sheet(true, 'Rate this title'));
  await pass(500);
  change(sheet(false));
  // Only 5 ms into the closing the backdrop must still be there and take a press.
  await pass(5);
  fireEvent.press(backdrop());
  expect(onBackdropPress).toHaveBeenCalledTimes(1);

  // Opened again without content, in the middle of the fade: the backdrop must outlive the closing
  // that had begun, and the former text must come back.
  change(sheet(true));
  await pass(500);
  expect(backdrop()).toBeTruthy();
  expect(screen.getByText('Rate this title')).toBeVisible();

  change(sheet(false));
  await pass(500);
  expect(backdrop()).toBeNull();
  expect(screen.queryByText('Rate this title')).toBeNull();
  jest.useRealTimers();
});
