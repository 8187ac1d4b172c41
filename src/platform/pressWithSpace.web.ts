const roles = new Set(['checkbox', 'radio', 'switch', 'tab']);

/** The toolkit lets Space press buttons, but not what else a keyboard user expects it to. */
export function pressWithSpace(): void {
  document.addEventListener('keydown', (event) => {
    const { target } = event;
    if (event.key !== ' ' || !(target instanceof HTMLElement)) return;
    if (!roles.has(target.getAttribute('role') ?? '')) return;
    // The page would scroll.
    event.preventDefault();
    if (!event.repeat) target.click();
  });
}
