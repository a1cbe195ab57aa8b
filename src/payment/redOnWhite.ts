/** For texts on the payment pages' white, where the red of errors is too light to read. */
export const redOnWhite = '#d32020';
