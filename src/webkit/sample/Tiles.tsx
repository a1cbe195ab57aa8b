/*
 * Turns a list of assets into links of the form `#/title/<id>`, each with a lazily loaded
 * thumbnail if the asset has one.
 */
import type { Asset } from '../index';

/** A website's own list of titles. */
export const Tiles = ({ assets }: { assets: Asset[] }) => (
  <div className="tiles">
    {assets.map(({ id, name, images }) => {
      const picture = images?.find(({ type }) => type === 'thumbnail')?.url;
      return (
        <a key={id} href={`#/title/${id}`}>
          {picture && <img src={`${picture}_350x197`} alt="" loading="lazy" />}
          {name}
        </a>
      );
    })}
  </div>
);
