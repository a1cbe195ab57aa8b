// Taken from the package's main file, it would be loaded before the first page, which has no use for it.
export { Trans } from 'react-i18next/TransWithoutContext';
