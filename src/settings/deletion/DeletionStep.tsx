/*
 * Gives the steps of the account deletion a common layout: an optional picture, a heading, a
 * message and whatever the step adds below them. DeletionMessage is exported as well, so that
 * further paragraphs among the children look like the main message.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useCovering } from '@/platform/doubleTap';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyledText } from '@/ui/theme/StyledText';

/**
 * With flexGrow the step takes the free height of its parent and centres its content there, which
 * leaves the button that follows it at the bottom.
 */
const looks = {
  step: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, paddingBottom: 24 },
  picture: { marginBottom: 20 },
  heading: { fontSize: 20, lineHeight: 27, textAlign: 'center' },
  message: { width: '100%', maxWidth: 440, fontSize: 16, lineHeight: 23, textAlign: 'center', opacity: 0.7 },
} as const;

export const DeletionMessage = ({ children }: { children: ReactNode }) => (
  <StyledText style={looks.message}>{children}</StyledText>
);

interface DeletionStepProps {
  icon?: IconName;
  heading: string;
  message: string;
  /**
   * Sits on the heading, so a test can tell by it which step is on screen.
   */
  headingTestID: string;
  children?: ReactNode;
}

export function DeletionStep({ icon, heading, message, headingTestID, children }: DeletionStepProps) {
  useCovering();
  return (
    <View style={looks.step}>
      {icon && <Icon name={icon} width={96} opacity={0.7} style={looks.picture} />}
      <StyledText accessibilityRole="header" weight="bold" style={looks.heading} testID={headingTestID}>
        {heading}
      </StyledText>
      <DeletionMessage>{message}</DeletionMessage>
      {children}
    </View>
  );
}
