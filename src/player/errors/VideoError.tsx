/*
 * Lays a failure message over the picture, with a smaller line for the code when there is one and
 * the caller's ways on beneath. It keeps no state, so the caller decides when it comes and goes.
 * The block itself takes no touches, only what lies in it does.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { SpokenText } from '@/ui/theme/SpokenText';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';

interface VideoErrorProps {
  message: string;
  errorCode?: string;
  /** Ways on. */
  children?: ReactNode;
}

/**
 * With 20% below and a height of 60%, another 20% stays free on top, so the text sits in the
 * middle.
 */
const style = createStyles({
  block: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: '20%',
    height: '60%',
    zIndex: 100,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 32,
    gap: 8,
  },
  message: { fontSize: 16, lineHeight: 24, textAlign: 'center', maxWidth: 420 },
  code: { fontSize: 12, opacity: 0.4, textAlign: 'center' },
  waysOn: { marginTop: 16 },
});

export function VideoError({ message, errorCode, children }: VideoErrorProps) {
  const { t } = useTranslation();
  return (
    <View style={style.block} pointerEvents="box-none">
      <SpokenText style={style.message}>{message}</SpokenText>
      {errorCode && <StyledText style={style.code}>{`${t('errors.errorCode')}: ${errorCode}`}</StyledText>}
      <View style={style.waysOn}>{children}</View>
    </View>
  );
}
