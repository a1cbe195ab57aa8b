/*
 * Tests which tab is open after presses, keys and changes of the props. The container's text tells
 * it: the heads come first, then the content of the open tab, as in "OneTwoFirst".
 */
import { find, press, pressKey, render } from '../testing/render';
import { Tab } from './Tab';
import { Tabs } from './Tabs';

const onChange = jest.fn();
/**
 * The null and the false child check that empty children are skipped.
 */
const tabs = (defaultActiveKey: string, isLast = true) => (
  <Tabs defaultActiveKey={defaultActiveKey} onChange={onChange} settingsTab navActiveClassName="mine">
    <Tab key="one" label="One">
      First
    </Tab>
    {null}
    {isLast && (
      <Tab key="two" label="Two">
        Second
      </Tab>
    )}
  </Tabs>
);

test('opens the default tab, and follows the viewer and the page', () => {
  const { container, rerender } = render(tabs('one'));
  expect(container.textContent).toBe('OneTwoFirst');
  expect(find('One').className).toBe('tab active settingsTab activeSettings mine');
  expect(find('Two').className).toBe('tab settingsTab');

  press('Two');
  // A press on the open tab is reported again.
  press('Two');
  expect(onChange.mock.calls).toEqual([['two'], ['two']]);
  // The open tab "two" is gone and the default hasn't changed, so no content is shown.
  rerender(tabs('one', false));
  expect(container.textContent).toBe('One');

  // An empty default changes nothing: "two" is still the active key and shows again.
  rerender(tabs(''));
  expect(container.textContent).toBe('OneTwoSecond');
  rerender(tabs('one'));
  expect(container.textContent).toBe('OneTwoFirst');
});

test('goes by keyboard', () => {
  const { container } = render(tabs('one'));
  find('One').focus();
  // Wraps from the first head to the last; only Enter opens it.
  pressKey('ArrowLeft');
  expect(document.activeElement).toBe(find('Two'));
  pressKey('Enter');
  expect(container.textContent).toBe('OneTwoSecond');
  pressKey('ArrowRight');
  pressKey(' ');
  expect(container.textContent).toBe('OneTwoFirst');
});
