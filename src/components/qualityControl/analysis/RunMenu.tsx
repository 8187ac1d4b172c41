import { type Ref, useEffect, useRef } from 'react';
import type { MeasuredRun } from '@/qc/exports/MeasuredRun';
import { ActionListWrapper } from '@/ui/actionMenu/ActionListWrapper';
import { ShareActions, type ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { useRunShareActions } from './useRunShareActions';

interface RunMenuProps extends MeasuredRun {
  /** Gets what opens the menu, in place of the header's button. */
  toggleMenuRef?: Ref<() => void>;
}

/** What can be done with a run, in the menu of the header. */
export function RunMenu({ toggleMenuRef, ...measured }: RunMenuProps) {
  const shareMenu = useRef<ShareActionsHandle>(null);
  const { shareActions, actions } = useRunShareActions(measured, shareMenu);
  return (
    <>
      <ActionListWrapper
        displayStyle="menu"
        analyticsID="JobRunActionMenu"
        actions={actions}
        skipNavParam={toggleMenuRef !== undefined}
        toggleMenuRef={toggleMenuRef}
      />
      <ShareActions ref={shareMenu} {...shareActions} />
    </>
  );
}

/** The same menu, open from the start. */
export function OpenedRunMenu(measured: MeasuredRun) {
  const toggle = useRef<() => void>(null);
  useEffect(() => toggle.current?.(), []);
  return <RunMenu {...measured} toggleMenuRef={toggle} />;
}
