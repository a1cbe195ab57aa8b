/*
 * Holds the small print below the plans and the message for when there are none. Both are
 * translated sentences with a link set inside them, whose address comes from the app's settings in
 * the store. `PageLink` wraps the linked words, and the translation decides where in the sentence
 * they stand.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { openWebPage } from '@/core/navigation/openWebPage';
import { selectAppLinks } from '@/core/settings/selectors';
import { Trans } from '@/ui/common/Trans';
import { StyledText } from '@/ui/theme/StyledText';
import { useTheme } from '@/ui/theme/useTheme';

/**
 * For the notes, which accompany the plans.
 */
const small = { fontSize: 12, lineHeight: 18, color: 'rgba(0, 0, 0, 0.6)' };
/**
 * For the message that stands in for the plans, hence as large as body text.
 */
const normal = { fontSize: 16, lineHeight: 24, color: 'black' };

/** A link inside a text, whose look it takes. */
function PageLink({ address, children }: { address?: string; children?: ReactNode }) {
  const color = useTheme()?.colors.settingsBase;
  // Without an address the words stay as plain text, so the sentence remains whole.
  if (!address) return children;
  return (
    <StyledText
      testID="PlanSelector__NoteLink"
      {...{ href: address }}
      accessibilityRole="link"
      weight="medium"
      style={{ color, textDecorationLine: 'underline' }}
      onPress={(event) => {
        // On the web `href` makes this a real link, which would otherwise navigate by itself too.
        event?.preventDefault();
        openWebPage(address);
      }}
    >
      {children}
    </StyledText>
  );
}

export function NoPlans() {
  // Undefined as long as the settings hold no links.
  const address = useSelector(selectAppLinks)?.helpDesk;
  return (
    <StyledText style={normal}>
      <Trans
        i18nKey="planSelector.mobileNoPlansInRegion"
        components={{ 1: <PageLink address={address} /> }}
      />
    </StyledText>
  );
}

/** What holds for every plan. */
export function PlanNotes() {
  const { t } = useTranslation();
  const address = useSelector(selectAppLinks)?.termsAndConditions;
  return (
    <View style={{ gap: 8 }}>
      <StyledText style={small}>{t('planSelector.regionLockNote')}</StyledText>
      <StyledText style={small}>
        <Trans
          i18nKey="planSelector.availabilityNote"
          components={{ 1: <StyledText />, 2: <PageLink address={address} /> }}
        />
      </StyledText>
    </View>
  );
}
