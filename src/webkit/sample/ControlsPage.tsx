/*
 * Shows the kit's controls side by side, grouped under headings, so that their looks and behaviour
 * can be tried by hand. The data is made up and the state lives in `ControlsPage`, which plays the
 * part of the website: a control reports a press, the page stores it, and the next render hands
 * the new value back. Some of that state is shared, so one press can move two controls.
 */
import { type ComponentProps, type ReactNode, useState } from 'react';
import {
  type Asset,
  AssetProgressBar,
  AssetTags,
  Button,
  ExpandedText,
  FadeOutTransition,
  HorizontalButtonGroup,
  LikeButtons,
  LiveTags,
  MobileSelect,
  Modal,
  ProgressIndicator,
  RadioInput,
  Select,
  Tab,
  Tabs,
  Tag,
  TransitionEffect,
  WatchlistButton,
} from '../index';
import type { SelectTheme } from '../select/selectStyles';
import slide from './slide.module.css';

/**
 * `satisfies` checks each entry against the variants that `Button` takes, so a look that is
 * renamed or removed there no longer compiles here. The names also serve as React keys and have to
 * be unique.
 */
const looks = [
  'primary',
  'secondary',
  'cta',
  'primary-settings',
  'secondary-settings',
  'text',
  'mobile-secondary',
  'social',
  'social-facebook',
] satisfies ComponentProps<typeof Button>['variant'][];

/**
 * Each value is its label in lower case, so "Films" becomes "films", and no two labels may differ
 * only in case. Being outside the component, the option objects stay the same from one render to
 * the next.
 */
const options = [
  'Films',
  'Shows',
  'Live',
  'A choice with a name that is too long for any button that shows it',
].map((label) => ({ label, value: label.toLowerCase() }));

/**
 * The progress bar below is given 40 percent and "36m", which fits this duration: 5400 seconds are
 * 90 minutes, and 40 percent of those are 36. Change them together.
 */
const film: Asset = {
  id: 'film',
  type: 'MOVIE',
  name: 'Film',
  censorships: { name: '16+' },
  duration: 5400,
  year: 2025,
  genres: ['Drama', 'Crime'],
};
/**
 * Drawn twice under "Tags", once among all the tags of an asset and once with the live tags alone.
 */
const event: Asset = {
  id: 'event',
  type: 'LIVE_EVENT',
  name: 'Event',
  live: true,
  availableFrom: '2026-05-01T18:30:00Z',
};

/**
 * `example` is a plain class name, not one from a CSS module, so the sample's global styles must
 * define it.
 */
const Example = ({ name, children }: { name: string; children: ReactNode }) => (
  <section>
    <h2>{name}</h2>
    <div className="example">{children}</div>
  </section>
);

/**
 * The theme goes to `Select` alone; `MobileSelect` is not given one.
 */
export function ControlsPage({ appTheme }: { appTheme?: SelectTheme }) {
  // Both selects show this option, so a choice in one appears in the other. `Select` may report
  // null, which is turned into undefined to fit the state.
  const [option, setOption] = useState(options[0]);
  // Drives the fade and the slide together, and starts with both shown, so the first press hides
  // them. The slide has separate times for coming and going, 300 and 600, and leaves the page once
  // it has gone.
  const [isShown, setIsShown] = useState(true);
  // `Modal` gets no handler for closing, so the button inside it is the only way to set this back
  // to false.
  const [isOpen, setIsOpen] = useState(false);
  // Holds the look of the chosen button, so exactly one of the three is checked. The disabled one
  // shares their `name` but takes no part in this state.
  const [radio, setRadio] = useState('primary');
  // Undefined stands for no rating. One value for both buttons means that a like replaces a
  // dislike, and the two can never be on at once.
  const [rating, setRating] = useState<string>();
  const [isListed, setIsListed] = useState(false);

  // The long text has to pass two hundred characters to be cut: 71 for the sentence and 20 times
  // 11 for the rest make 291.
  return (
    <main className="controls">
      <Example name="Buttons">
        {looks.map((look) => (
          <Button key={look} variant={look}>
            {look}
          </Button>
        ))}
      </Example>
      <Example name="States">
        <Button loading>Loading</Button>
        <Button disabled>Disabled</Button>
        <Button tooltip="What it does">With a tooltip</Button>
        <Button round variant="secondary" aria-label="Round" tooltip="Round">
          +
        </Button>
        <ProgressIndicator variant="circular" />
      </Example>
      <Example name="Ratings and watchlist">
        <HorizontalButtonGroup>
          <WatchlistButton
            asset={film}
            watchlistActions={{
              // Answers from the render it was made in. Adding or removing the film renders the
              // page again, and the new function then gives the new answer.
              isOnWatchlist: () => isListed,
              addToWatchlist: () => setIsListed(true),
              removeFromWatchlist: () => setIsListed(false),
            }}
          />
          <LikeButtons
            asset={film}
            likeActions={() => ({
              likeStatus: rating,
              like: () => setRating('LIKE'),
              dislike: () => setRating('DISLIKE'),
              // Goes back to the state at the start, in which neither button is pressed.
              removeLike: () => setRating(undefined),
            })}
          />
        </HorizontalButtonGroup>
        <AssetProgressBar asset={film} progress={{ watchingPercent: 40, watchingProgress: '36m' }} />
      </Example>
      <Example name="Selects">
        <Select
          aria-label="Kind"
          appTheme={appTheme}
          width={280}
          options={options}
          value={option}
          onChange={(chosen) => setOption(chosen ?? undefined)}
        />
        <MobileSelect options={options} value={option} defaultText="Choose" onChange={setOption} />
      </Example>
      <Example name="Radio buttons">
        {(['primary', 'primary-settings', 'light'] as const).map((look) => (
          <RadioInput
            key={look}
            name="look"
            label={look}
            variant={look}
            checked={radio === look}
            onChange={() => setRadio(look)}
          />
        ))}
        <RadioInput name="look" label="disabled" disabled />
      </Example>
      <Example name="Tabs">
        {[false, true].map((isForSettings) => (
          <Tabs key={String(isForSettings)} defaultActiveKey="one" settingsTab={isForSettings}>
            <Tab key="one" label="One">
              <p>The first panel</p>
            </Tab>
            <Tab key="two" label="Two">
              <p>The second panel</p>
            </Tab>
          </Tabs>
        ))}
      </Example>
      <Example name="Tags">
        <AssetTags asset={film} />
        <AssetTags asset={event} shouldContainLiveTags />
        <LiveTags asset={event} />
        <Tag type="box">Box</Tag>
      </Example>
      <Example name="Texts">
        <ExpandedText
          text={`Anything longer than two hundred characters shows its beginning first. ${'And so on. '.repeat(20)}`}
        />
      </Example>
      <Example name="Transitions and a modal">
        <Button variant="secondary" onClick={() => setIsShown(!isShown)}>
          {isShown ? 'Hide' : 'Show'}
        </Button>
        <FadeOutTransition isOpen={isShown}>Fades</FadeOutTransition>
        <TransitionEffect
          isOpen={isShown}
          timeout={{ enter: 300, exit: 600 }}
          deviation={{ vertical: true, enter: -20, exit: 20, unit: 'px' }}
          unmountOnExit
          styles={slide}
        >
          Slides
        </TransitionEffect>
        <Button variant="secondary" onClick={() => setIsOpen(true)}>
          Open a modal
        </Button>
        <Modal isOpen={isOpen} wrapperId="sample-modal" zIndex={100} className="sampleModal">
          <div role="dialog" aria-label="Modal">
            <p>The page behind it stands still.</p>
            <Button autoFocus onClick={() => setIsOpen(false)}>
              Close
            </Button>
          </div>
        </Modal>
      </Example>
    </main>
  );
}
