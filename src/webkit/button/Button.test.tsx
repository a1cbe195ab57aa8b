/*
 * Checks the class names that `Button` builds from its props, and what is left of a button while
 * it loads.
 */
import { createRef } from 'react';
import { find, press, render } from '../testing/render';
import { Button, type ButtonProps } from './Button';

// The whole string is compared, so the order counts as well. An unknown variant gets no variant
// class, not even the primary one.
test.each<[ButtonProps, string]>([
  [{}, 'root primary'],
  [{ variant: 'primary-settings', round: true, className: 'own' }, 'root primarySettings round own'],
  [{ variant: 'mobile-secondary', jumbotron: true }, 'root mobileSecondary jumbotronButtons'],
  [{ variant: 'social' }, 'root social'],
  [{ variant: 'social-facebook', loading: true }, 'root loading social socialFacebook'],
  [{ variant: 'unknown' as 'text', disabled: true }, 'root disabled'],
])('%j has the classes %s', (props, classes) => {
  const { container } = render(<Button {...props} />);
  expect(container.querySelector('button')?.className).toBe(classes);
});

test('a spinner takes the place of the text but not of the tooltip, and presses still count', () => {
  const onClick = jest.fn();
  const ref = createRef<HTMLButtonElement>();
  render(
    <Button ref={ref} loading disabled tooltip="What it does" aria-label="Buy" onClick={onClick}>
      Buy it
    </Button>,
  );
  // The given `aria-label` wins over "Buy it", the label that the button would otherwise take from
  // its text while loading.
  const button = find('Buy');
  expect(ref.current).toBe(button);
  expect(button.textContent).toBe('What it does');
  expect(button.querySelector('svg.circular')).not.toBeNull();
  // The click arrives because `disabled` never becomes the element's own attribute, which would
  // block it.
  press(button);
  expect(onClick).toHaveBeenCalledTimes(1);
});
