const rolesForSpace = new Set(['checkbox', 'radio', 'switch', 'tab']);

/** The toolkit lets Space press buttons, but not what else a keyboard user expects it to. */
function pressWithSpace(event: KeyboardEvent) {
  const { target } = event;
  if (event.key !== ' ' || !(target instanceof HTMLElement)) return;
  if (!rolesForSpace.has(target.getAttribute('role') ?? '')) return;
  // The page would scroll.
  event.preventDefault();
  if (!event.repeat) target.click();
}

/** Browsers scroll what gets the focus just to the edge of a page, where bars may float above it. */
const clearOfBars = ':focus-visible { scroll-margin-block: 100px }';

export function easeKeyboardUse(): void {
  document.addEventListener('keydown', pressWithSpace);
  const style = document.createElement('style');
  style.textContent = clearOfBars;
  document.head.append(style);
}
