export interface DialogButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface DialogOptions {
  title: string;
  message?: string;
  /** One "OK" when left out. */
  buttons?: readonly DialogButton[];
  /** Whether the back key or a touch outside closes it; yes when left out. */
  cancelable?: boolean;
  /** Called once for every closing, before the pressed button's own action. */
  onClose?: () => void;
}

export interface Dialog {
  show(options: DialogOptions): void;
}
