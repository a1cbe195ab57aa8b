/*
 * Puts tabs above a form and renders the one that belongs to the selected tab. The area of the
 * form remembers its height, so a shorter form doesn't pull up what follows.
 */
import { type ComponentType, useState } from 'react';
import { View } from 'react-native';
import { Tabs, TabsVariant } from '@/ui/tabs/Tabs';
import { type AuthTab, useAuthTabs } from './useAuthTabs';

/** A form for each way in, under tabs. Another tab starts its form afresh, and moves nothing around it. */
export function AuthForms({ forms }: { forms: Record<AuthTab, ComponentType> }) {
  const getTabs = useAuthTabs();
  const tabs = getTabs();
  const [selectedTabIndex, setSelectedTabIndex] = useState(0);
  // The measured height already includes minHeight, so it doesn't shrink: after a form of 300, one
  // of 200 still measures 300, and one of 420 raises it.
  const [greatestHeight, setGreatestHeight] = useState(0);
  // Falls back to the e-mail form if no tab has this index.
  const Form = forms[tabs[selectedTabIndex]?.value ?? 'email'];

  return (
    <>
      <View style={{ marginBottom: 24 }}>
        <Tabs
          tabs={tabs}
          selectedTabIndex={selectedTabIndex}
          onTabPress={setSelectedTabIndex}
          variant={TabsVariant.GREYED}
        />
      </View>
      <View
        style={{ minHeight: greatestHeight }}
        onLayout={({ nativeEvent }) => setGreatestHeight(nativeEvent.layout.height)}
      >
        <Form />
      </View>
    </>
  );
}
