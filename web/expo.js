// All that the entry needs; the rest of the package serves phones.
export { default as registerRootComponent } from 'expo/src/launch/registerRootComponent';
