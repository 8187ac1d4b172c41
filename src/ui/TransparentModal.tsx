import { Modal, type ModalProps } from 'react-native';
import { useModalBackKey } from './useModalBackKey';

interface TransparentModalProps extends Pick<ModalProps, 'animationType' | 'children'> {
  /** The back key asks for it. */
  onClose: () => void;
}

/** A layer over the whole screen, through which the page shows. */
export function TransparentModal({ onClose, animationType = 'none', children }: TransparentModalProps) {
  useModalBackKey(onClose);
  return (
    <Modal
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
