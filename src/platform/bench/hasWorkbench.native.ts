/** Phones have none beside them, whatever their build: nobody moves the simulated instruments or presses their buttons. */
export const hasWorkbench = false;
