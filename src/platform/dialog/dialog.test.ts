/*
 * Checks which callbacks a closing dialog calls, how often and in what order: first through the
 * list in `openDialogs`, then through the phones' `dialog` with `Alert.alert` mocked. The
 * callbacks write to `log`, which the tests compare. Open dialogs outlast a test, so each test
 * closes those it has put into the list.
 */
import { Alert, type AlertButton } from 'react-native';
import { fakeAppState } from '@/platform/appState/fake';
import * as phone from './index';
import { openDialogs } from './openDialogs';

const log: string[] = [];
const onClose = () => log.push('closed');
const buttons = [
  { text: 'Stay', style: 'cancel' },
  { text: 'Leave', onPress: () => log.push('left') },
] as const;

beforeEach(() => {
  log.length = 0;
});

const top = () => {
  const dialog = openDialogs.current().at(-1);
  if (!dialog) throw new Error('No dialog is open');
  return dialog;
};

it('reports the closing once, before the pressed button acts', () => {
  openDialogs.show({ title: 'Leave?', buttons, onClose });
  const dialog = top();
  openDialogs.close(dialog, dialog.buttons[1]);
  // The dialog has left the list by now, so neither this press nor the dismissal below calls
  // anything again.
  openDialogs.close(dialog, dialog.buttons[1]);
  openDialogs.dismiss(dialog);

  expect(log).toEqual(['closed', 'left']);
});

it('lets a button open the next dialog', () => {
  openDialogs.show({
    title: 'First',
    buttons: [{ text: 'Next', onPress: () => openDialogs.show({ title: 'Second' }) }],
  });
  // The first dialog leaves the list before `onPress` runs, so the one opened there is the only
  // one left.
  openDialogs.close(top(), top().buttons[0]);

  expect(openDialogs.current()).toHaveLength(1);
  expect(top()).toMatchObject({ title: 'Second', buttons: [{ text: 'OK' }] });
  openDialogs.dismiss(top());
});

it('stays open when it is not cancelable', () => {
  openDialogs.show({ title: 'Update', cancelable: false, onClose });
  // `cancelable: false` stops only `dismiss`; the button below still closes it.
  openDialogs.dismiss(top());
  expect(log).toEqual([]);

  openDialogs.close(top(), top().buttons[0]);
  expect(log).toEqual(['closed']);
});

// A closing reaches `onClose` in two ways on phones: a button calls it from its wrapped `onPress`,
// even when it had no action of its own, and a touch outside calls it as `onDismiss`.
it.each([
  ['a button with an action', ([, leave]: AlertButton[]) => leave?.onPress?.(), ['closed', 'left']],
  ['a button without one', ([stay]: AlertButton[]) => stay?.onPress?.(), ['closed']],
  ['a touch outside', (_: AlertButton[], onDismiss?: () => void) => onDismiss?.(), ['closed']],
])('reports a closing by %s on phones', (_, closeBy, expected) => {
  // The mock closes the alert within the call, so `log` is complete when `show` returns.
  const alert = jest.spyOn(Alert, 'alert').mockImplementation((_title, _message, shown = [], options) => {
    closeBy(shown, options?.onDismiss);
  });
  phone.dialog.show({ title: 'Leave?', buttons, onClose });
  alert.mockRestore();

  expect(log).toEqual(expected);
});

it('waits on phones until somebody sees it', () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  fakeAppState.set('background');
  phone.dialog.show({ title: 'Download failed' });
  expect(alert).not.toHaveBeenCalled();

  fakeAppState.set('active');
  // Coming back a second time must not show the same alert again.
  fakeAppState.set('active');
  expect(alert).toHaveBeenCalledTimes(1);
  alert.mockRestore();
});
