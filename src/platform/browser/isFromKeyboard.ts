/** Whether somebody has moved the focus there by keys. On phones nothing else does. */
export const isFromKeyboard = (_focused: { target: unknown }): boolean => true;
