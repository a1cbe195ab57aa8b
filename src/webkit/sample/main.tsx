/*
 * Starts the sample website: sets up the translations, then renders a header, one page chosen by
 * the address's hash, and a line with the latest reported call. The chosen viewer and language
 * make up `ask`, through which the pages get their data. A new `ask` therefore makes the hooks
 * that depend on it request everything again. Texts and theme colours are applied outside React's
 * tree, to the i18n store and to the body's style.
 */
import i18n from 'i18next';
import { StrictMode, useEffect, useMemo, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { initReactI18next } from 'react-i18next';
import { enTranslation } from '@/translations/en';
import { plTranslation } from '@/translations/pl';
import { type Asset, AssetDetailsCatalog, ShowCatalog } from '../index';
import type { SelectTheme } from '../select/selectStyles';
import { ControlsPage } from './ControlsPage';
import './sample.css';
import { type Ask, askAs, type ViewerName, viewers } from './service';
import { Tiles } from './Tiles';
import { TitlePage } from './TitlePage';

// The bundled texts make the first render possible. `bindI18nStore` makes components render again
// when the server's texts are added to the store later.
i18n.use(initReactI18next).init({
  lng: 'en',
  fallbackLng: 'en',
  resources: { en: { translation: enTranslation }, pl: { translation: plTranslation } },
  interpolation: { escapeValue: false },
  react: { bindI18nStore: 'added' },
});

type Theme = SelectTheme & { colors: { base: string; background: string; settingsBase: string } };

/**
 * Drops the leading "#/": "#/title/42" gives ["title", "42"], and an empty hash gives [""], which
 * shows the list.
 */
const readPath = () => window.location.hash.slice(2).split('/');

function usePath() {
  const [path, setPath] = useState(readPath);
  useEffect(() => {
    const follow = () => {
      setPath(readPath());
      window.scrollTo(0, 0);
    };
    window.addEventListener('hashchange', follow);
    return () => window.removeEventListener('hashchange', follow);
  }, []);
  return path;
}

/**
 * Without a path nothing is requested, and an earlier answer stays. The body is compared by
 * identity, so callers must pass the same object on each render.
 */
function useAnswer<Answer>(ask: Ask, method: string, path: string | undefined, body?: object) {
  const [answer, setAnswer] = useState<Answer>();
  useEffect(() => {
    if (path) ask<Answer>(method, path, body).then(setAnswer);
  }, [ask, method, path, body]);
  return answer;
}

/**
 * Stands outside the component to stay one object. Written inline, it would be new on each render,
 * and each answer would set off the next request.
 */
const anything = { limit: 60 };

function Sample() {
  const [page, id = ''] = usePath();
  const [viewer, setViewer] = useState<ViewerName>('solo');
  const [language, setLanguage] = useState('en');
  const [report, setReport] = useState('');
  // Kept between renders because the effects that use it run again whenever its identity changes.
  const ask = useMemo(() => askAs(viewer, language), [viewer, language]);

  const theme = useAnswer<{ theme: Theme }>(ask, 'GET', '/settings')?.theme;
  const found = useAnswer<{ hits: Asset[] }>(ask, 'POST', '/search/search', anything);
  const asset = useAnswer<Asset>(ask, 'GET', page === 'catalogue' ? `/asset/v2/${id}` : undefined);

  // Switches at once to the texts already in the store; those of the server are added when they
  // arrive.
  useEffect(() => {
    i18n.changeLanguage(language);
    fetch(`/static/translations/${language}.json`)
      .then((answer) => answer.json())
      .then((texts) => i18n.addResources(language, 'translation', texts));
  }, [language]);

  // Custom properties on the body reach every element of the page, also those rendered outside the
  // root.
  useEffect(() => {
    if (!theme) return;
    const { base, background, settingsBase } = theme.colors;
    const style = {
      '--color-base': base,
      '--kit-background': background,
      '--kit-settings-base': settingsBase,
    };
    for (const [name, value] of Object.entries(style)) document.body.style.setProperty(name, value);
  }, [theme]);

  // A catalogue page whose asset hasn't arrived yet falls through to the list, as does an unknown
  // path.
  function showPage() {
    if (page === 'controls') return <ControlsPage appTheme={theme} />;
    if (page === 'catalogue' && asset) {
      return asset.type === 'SHOW' ? <ShowCatalog asset={asset} /> : <AssetDetailsCatalog asset={asset} />;
    }
    if (page === 'title') {
      return (
        <TitlePage
          ask={ask}
          id={id}
          isAnonymous={viewer === 'nobody'}
          appTheme={theme}
          report={(name, ...details) =>
            setReport(`${name} ${details.map((one) => JSON.stringify(one)).join(', ')}`)
          }
        />
      );
    }
    return <main className="home">{found && <Tiles assets={found.hits} />}</main>;
  }

  return (
    <>
      <header className="bar">
        <a href="#/">Titles</a>
        {(page === 'title' || page === 'catalogue') && (
          <a href={`#/${page === 'title' ? 'catalogue' : 'title'}/${id}`}>
            {page === 'title' ? 'Catalogue only' : 'With playback'}
          </a>
        )}
        <a href="#/controls">Controls</a>
        <select
          aria-label="Viewer"
          value={viewer}
          onChange={({ target }) => setViewer(target.value as ViewerName)}
        >
          {Object.entries(viewers).map(([key, { name }]) => (
            <option key={key} value={key}>
              {name}
            </option>
          ))}
        </select>
        <select aria-label="Language" value={language} onChange={({ target }) => setLanguage(target.value)}>
          <option value="en">English</option>
          <option value="pl">Polski</option>
        </select>
      </header>
      {showPage()}
      <output className="report">{report}</output>
    </>
  );
}

createRoot(document.getElementById('root')!).render(
  <StrictMode>
    <Sample />
  </StrictMode>,
);
