/*
 * Dresses `FormPage` for a white background, with dark status bar text, a black arrow and a
 * centred column at most 450 wide.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FormPage } from './FormPage';

/**
 * The white needs a view around `FormPage`, whose props take no background.
 */
const looks = {
  page: { flex: 1, backgroundColor: 'white' },
  column: { alignSelf: 'center', width: '100%', maxWidth: 450, padding: 25 },
} as const;

interface LightPageProps {
  backTestID?: string;
  children?: ReactNode;
}

export const LightPage = ({ backTestID, children }: LightPageProps) => (
  <View style={looks.page}>
    <FormPage
      barStyle="dark-content"
      arrow={{ color: 'black', pressedColor: '#787878', testID: backTestID }}
      column={looks.column}
    >
      {children}
    </FormPage>
  </View>
);
