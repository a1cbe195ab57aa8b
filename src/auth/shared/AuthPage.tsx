import type { ReactNode } from 'react';
import { FormPage } from './FormPage';

const column = {
  flexGrow: 1,
  justifyContent: 'center',
  alignSelf: 'center',
  width: '100%',
  maxWidth: 448,
  paddingHorizontal: 24,
  // Below the arrow, also where the column fills the page.
  paddingVertical: 56,
} as const;

/** A column in the middle of a dark page. */
export const AuthPage = ({ children, backTestID }: { children: ReactNode; backTestID?: string }) => (
  <FormPage barStyle="light-content" arrow={{ testID: backTestID }} column={column}>
    {children}
  </FormPage>
);
