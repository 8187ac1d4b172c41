const scrollsUpAndDown = (element: Element): boolean =>
  element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY);

/**
 * A bar that floats above a list is no part of it, and neither is the ground beside the app, so browsers would turn the
 * wheel for nothing there.
 */
function passWheelOn({ target, clientX, clientY, deltaY, ctrlKey: zooms }: WheelEvent) {
  if (zooms || !(target instanceof Element)) return;
  const { left, width } = document.body.getBoundingClientRect();
  const isBeside = target === document.documentElement;
  const under = document.elementsFromPoint(isBeside ? left + width / 2 : clientX, clientY);
  const dialog = under[0]?.closest('[aria-modal]');
  const below = under.filter(scrollsUpAndDown).find((element) => !dialog || dialog.contains(element));
  if (!below?.contains(target)) below?.scrollBy({ top: deltaY });
}

export function scrollBelowBars(): void {
  document.addEventListener('wheel', passWheelOn, { passive: true });
}
