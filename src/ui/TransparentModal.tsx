import { use } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { IsTabSelectedContext } from './IsTabSelectedContext';
import { useModalBackKey } from './useModalBackKey';

interface TransparentModalProps extends Pick<ModalProps, 'animationType' | 'children'> {
  /** What a screen reader calls it. */
  title: string;
  /** The back key asks for it. */
  onClose: () => void;
}

/** A layer over the whole screen, through which the page shows. */
export const TransparentModal = (props: TransparentModalProps) =>
  use(IsTabSelectedContext) ? <Layer {...props} /> : null;

function Layer({ title, onClose, animationType = 'none', children }: TransparentModalProps) {
  useModalBackKey(onClose);
  return (
    <Modal
      aria-label={title}
      transparent
      visible
      animationType={animationType}
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      {children}
    </Modal>
  );
}
