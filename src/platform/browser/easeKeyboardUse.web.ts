const rolesForSpace = new Set(['checkbox', 'radio', 'switch', 'tab']);

/** What presses an element though the toolkit, which reckons with elements that browsers press themselves, doesn't. */
function keyFor(element: Element): string | undefined {
  const role = element.getAttribute('role') ?? '';
  if (role === 'link' && !element.hasAttribute('href')) return 'Enter';
  return rolesForSpace.has(role) ? ' ' : undefined;
}

function press(event: KeyboardEvent) {
  const { target, key } = event;
  if (!(target instanceof HTMLElement) || key !== keyFor(target)) return;
  // The page would scroll, and what lies around the element take the key for itself.
  event.preventDefault();
  event.stopPropagation();
  if (!event.repeat) target.click();
}

/** Browsers scroll what gets the focus just to the edge of a page, where bars may float above it. */
const clearOfBars = ':focus-visible { scroll-margin-block: 100px }';

export function easeKeyboardUse(): void {
  document.addEventListener('keydown', press, { capture: true });
  const style = document.createElement('style');
  style.textContent = clearOfBars;
  document.head.append(style);
}
