/** Never while the client can't start a cast session: there is nothing that could be active. */
export const useCheckIfChromecastInActiveState = () => false;
