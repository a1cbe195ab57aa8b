/*
 * Checks who owns the element that a modal draws into. A wrapper that the modal made follows its
 * props and is removed on closing or unmounting; one that the page had keeps its attributes and
 * its own content.
 */
import { render } from '../testing/render';
import { Modal } from './Modal';

/**
 * Looks the element up at each call, since a change of props may replace it.
 */
const wrapper = () => document.getElementById('help');

test('makes a wrapper for its content and removes it with what it was made for', () => {
  const modal = (props: Partial<Parameters<typeof Modal>[0]>) => (
    <Modal isOpen wrapperId="help" {...props}>
      Content
    </Modal>
  );
  const { container, rerender } = render(modal({ marginTop: 60, zIndex: 5, className: 'own' }));
  expect(container.textContent).toBe('');
  expect(wrapper()?.parentElement).toBe(document.body);
  expect(wrapper()?.outerHTML).toBe(
    '<div id="help" class="root own" style="margin-top: 60px; z-index: 5;">Content</div>',
  );

  const place = document.createElement('main');
  document.body.append(place);
  // A new parent has the old wrapper removed and another made, so there is still one. Margins and
  // layers of 0 write no style.
  rerender(modal({ marginTop: 0, zIndex: 0, parentEl: place }));
  expect(document.querySelectorAll('#help')).toHaveLength(1);
  expect(place.textContent).toBe('Content');
  expect(wrapper()?.style.cssText).toBe('');

  rerender(modal({ isOpen: false }));
  expect(wrapper()).toBeNull();
  rerender(modal({}));
  expect(wrapper()?.textContent).toBe('Content');
  rerender(null);
  expect(wrapper()).toBeNull();
});

test('uses a wrapper of the page as it is, and leaves it', () => {
  document.body.innerHTML = '<div id="help">Own</div>';
  const { rerender } = render(
    <Modal isOpen wrapperId="help" zIndex={5} className="own">
      Content
    </Modal>,
  );
  // The content is added after what was there, and neither class nor layer is applied.
  expect(wrapper()?.outerHTML).toBe('<div id="help">OwnContent</div>');
  rerender(null);
  expect(wrapper()?.outerHTML).toBe('<div id="help">Own</div>');
});
