import type { CXIconProps } from '../kit/props';

/** The built-in drawing under a host's record, of whose two pictures the asset wins. */
export const cardIcon = (own: CXIconProps, { iconUrl, ...host }: CXIconProps = {}): CXIconProps => ({
  width: 20,
  height: 20,
  ...own,
  ...host,
  iconUrl: host.assetPath ? undefined : iconUrl,
  color: host.color ?? own.color,
});
