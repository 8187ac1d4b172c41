/*
 * Draws its children in a modal sheet that a parent opens and closes through a ref. One animated
 * value between 0 and 1 drives both the backdrop's opacity and the sheet's place. A state with
 * three steps decides what is mounted: hidden draws nothing, and closing keeps the modal up until
 * the slide down has ended.
 */
import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { strings } from '@/i18n/strings';
import { hasNativeDriver } from '@/platform/browser/hasNativeDriver';
import { TransparentModal } from '../TransparentModal';
import { ActionMenuSheet } from './ActionMenuSheet';

const Config = { collapsed: 0, expanded: 1, expandingMs: 500, collapsingMs: 350 };

export interface ActionMenuHandle {
  show(): void;
  hide(): void;
  readonly state: { readonly hidden: boolean };
}

interface ActionMenuProps {
  children?: ReactNode;
  ref?: Ref<ActionMenuHandle>;
}

/** A sheet that slides up from the bottom of the screen over a darkening backdrop. */
export function ActionMenu({ children, ref }: ActionMenuProps) {
  const [state, setState] = useState<'hidden' | 'shown' | 'closing'>('hidden');
  const [expansion] = useState(() => new Animated.Value(Config.collapsed));

  const expandTo = (toValue: number, duration: number, onEnd?: () => void) =>
    Animated.timing(expansion, { toValue, duration, useNativeDriver: hasNativeDriver }).start(onEnd);

  const show = () => {
    setState('shown');
    expandTo(Config.expanded, Config.expandingMs);
  };
  const hide = () => {
    // Only a shown sheet can start to close, so hiding a hidden one leaves it hidden. If show
    // comes 200 ms into the 350 ms slide, the state is 'shown' again, and the callback of the
    // interrupted animation leaves it so.
    setState((now) => (now === 'shown' ? 'closing' : now));
    // It ends early when the page is put away, or when the sheet is wanted again.
    expandTo(Config.collapsed, Config.collapsingMs, () =>
      setState((now) => (now === 'closing' ? 'hidden' : now)),
    );
  };
  const hidden = state === 'hidden';
  // Without a dependency list the handle is renewed on each render, so hidden tells the state as
  // last rendered, not a change still pending.
  useImperativeHandle(ref, () => ({ show, hide, state: { hidden } }));

  if (hidden) return null;
  return (
    <TransparentModal title={strings.common.actions_header} onClose={hide}>
      <Animated.View style={[styles.backdrop, { opacity: expansion }]} />
      <ActionMenuSheet expansion={expansion} isClosing={state === 'closing'} onPressOutside={hide}>
        {children}
      </ActionMenuSheet>
    </TransparentModal>
  );
}

const styles = StyleSheet.create({
  backdrop: { position: 'absolute', inset: 0, backgroundColor: '#00000077' },
});
