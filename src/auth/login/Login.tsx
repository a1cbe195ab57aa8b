import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StatusBar, View } from 'react-native';
import { Logo } from '@/catalogue/menu/Logo';
import { KeyboardRoom } from '@/platform/keyboard';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { CornerBackButton } from '@/ui/frames/CornerBackButton';
import { keyboardService } from '@/ui/inputs/keyboardService';
import { Tabs, TabsVariant } from '@/ui/tabs/Tabs';
import { SafeAreaInset } from '@/ui/theme/SafeAreaInset';
import { StyledText } from '@/ui/theme/StyledText';
import { useAuthTabs } from '../shared/useAuthTabs';
import { LoginPassword } from './LoginPassword';

/** By the values of their tabs; a way to sign in without a form here has no tab. */
const forms = new Map([['email', LoginPassword]]);

const looks = {
  screen: { flex: 1 },
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 448,
    padding: 24,
  },
  arrow: { top: 20 },
  heading: { fontSize: 26, lineHeight: 34, textAlign: 'center' },
  tabs: { marginBottom: 24 },
} as const;

export function Login() {
  const { t } = useTranslation();
  const getTabs = useAuthTabs();
  const tabs = getTabs().filter(({ value }) => forms.has(value));
  const [selectedTabIndex, setSelectedTabIndex] = useState(0);
  const Form = forms.get(tabs[selectedTabIndex]?.value ?? '') ?? LoginPassword;

  return (
    <SafeAreaInset active>
      <StatusBar barStyle="light-content" />
      <KeyboardRoom behavior={keyboardService.keyboardBehavior} style={looks.screen}>
        <ScrollViewRef keyboardShouldPersistTaps="handled" contentContainerStyle={looks.content}>
          <Logo />
          <StyledText accessibilityRole="header" weight="bold" style={looks.heading}>
            {t('login.heading')}
          </StyledText>
          <View style={looks.tabs}>
            <Tabs
              tabs={tabs}
              selectedTabIndex={selectedTabIndex}
              onTabPress={setSelectedTabIndex}
              variant={TabsVariant.GREYED}
            />
          </View>
          <Form />
        </ScrollViewRef>
      </KeyboardRoom>
      <CornerBackButton style={looks.arrow} />
    </SafeAreaInset>
  );
}
