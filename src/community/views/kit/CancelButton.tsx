import { useCovering } from '@/platform/doubleTap';
import { CXButton } from './CXButton';
import type { CXButtonProps } from './props';

interface CancelButtonProps extends CXButtonProps {
  /** The host's own `onTap` comes after it, and not without it. */
  onCancel?(): void;
}

export function RemoveButton({ onTap, onCancel, ...button }: CancelButtonProps & { testID: string }) {
  // Once it has gone with what it removes, the next one may lie there.
  useCovering();
  return (
    <CXButton
      accessibilityLabel="Remove"
      icon={{ drawing: 'Close', width: 22, height: 22 }}
      {...button}
      onTap={(event) => {
        if (!onCancel) return;
        onCancel();
        onTap?.(event);
      }}
    />
  );
}

/** In the upper right corner of what it removes. */
export const CancelButton = ({ buttonStyle, ...button }: CancelButtonProps) => (
  <RemoveButton
    icon={{ drawing: 'Close', width: 22, height: 22, color: 'white' }}
    {...button}
    testID="CreatePost__RemoveButton"
    buttonStyle={[
      {
        position: 'absolute',
        top: 12,
        right: 12,
        paddingHorizontal: 5,
        borderWidth: 0,
        borderRadius: 16,
        backgroundColor: '#000000b3',
      },
      buttonStyle,
    ]}
  />
);
