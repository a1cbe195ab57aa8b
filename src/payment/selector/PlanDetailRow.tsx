/*
 * Lists what a plan offers and explains a line in a popup when it is pressed. Both kinds of
 * details are first brought into one shape, so the drawing code needn't tell them apart. The
 * pressed row itself is the only state, and it feeds the popup's header and text.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import type { FeaturedDetail } from '@/payment/plans/records';
import { TouchArea } from '@/platform/touchArea';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icons/Icon';
import { Popup } from '@/ui/modals/Popup';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useTheme } from '@/ui/theme/useTheme';
import { Markup } from './Markup';

interface PlanDetailRowProps {
  details?: string[];
  /** Shown in place of the others. */
  featuredDetails?: FeaturedDetail[];
}

const looks = createStyles({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, paddingVertical: 10 },
  divider: { borderTopWidth: 1, borderColor: 'rgba(0, 0, 0, 0.08)' },
  text: { flex: 1, fontSize: 14, lineHeight: 20, color: 'black' },
  explanation: { fontSize: 15, lineHeight: 22, color: 'rgba(0, 0, 0, 0.7)' },
});

/** What a plan offers, line by line; some lines explain themselves when pressed. */
export function PlanDetailRow({ details = [], featuredDetails = [] }: PlanDetailRowProps) {
  const { t } = useTranslation();
  const accent = useTheme()?.colors.accent;
  // Holds the whole row and also decides whether the popup is visible, so the two can't disagree.
  const [explained, setExplained] = useState<FeaturedDetail>();
  // Plain strings become rows without `moreInfo`, which leaves them disabled and without the info
  // icon. Empty values are dropped before the rows are numbered: `['', 'HD']` gives a single row
  // with index 0, and so no divider above it.
  const rows: FeaturedDetail[] =
    featuredDetails.length > 0 ? featuredDetails : details.map((value) => ({ value }));
  // Clearing the row also empties the header and the text, hence their fallbacks to ''.
  const close = () => setExplained(undefined);

  return (
    <View>
      {rows
        .filter(({ value }) => value)
        .map((row, index) => (
          <TouchArea
            key={index}
            testID="PlanSelector__DetailItem"
            disabled={!row.moreInfo}
            accessibilityRole={row.moreInfo ? 'button' : undefined}
            onPress={() => setExplained(row)}
            style={[looks.row, index > 0 && looks.divider]}
          >
            <Icon name="Check" width={20} color={accent} />
            <StyledText style={looks.text}>{row.value}</StyledText>
            {!!row.moreInfo && <Icon name="Info" width={18} color="rgba(0, 0, 0, 0.5)" />}
          </TouchArea>
        ))}
      <Popup
        isVisible={!!explained}
        header={explained?.value ?? ''}
        onClose={close}
        content={<Markup html={explained?.moreInfo ?? ''} style={looks.explanation} />}
        actionButtons={
          <Button testID="PlanSelector__CloseDetailButton" enablePressOffline onPress={close}>
            {t('common.close')}
          </Button>
        }
      />
    </View>
  );
}
