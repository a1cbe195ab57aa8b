import { useAnnouncement } from '@/platform/announce';
import { StyledText, type StyledTextProps } from './StyledText';

interface SpokenTextProps extends StyledTextProps {
  /** In words, where the text holds more than that. */
  spoken?: string;
}

/** For a text that comes up by itself: screen readers speak it. */
export function SpokenText({ spoken, ...props }: SpokenTextProps) {
  const { children } = props;
  const announced = useAnnouncement(spoken ?? (typeof children === 'string' ? children : undefined));
  return <StyledText {...announced} {...props} />;
}
