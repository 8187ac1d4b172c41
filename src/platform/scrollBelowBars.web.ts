const scrollsUpAndDown = (element: Element): boolean =>
  element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY);

/** A bar that floats above a list is no part of it, so browsers would turn the wheel for nothing there. */
function passWheelOn({ target, clientX, clientY, deltaY, ctrlKey: zooms }: WheelEvent) {
  if (zooms || !(target instanceof Element) || target.closest('[aria-modal]')) return;
  const [below] = document.elementsFromPoint(clientX, clientY).filter(scrollsUpAndDown);
  if (!below?.contains(target)) below?.scrollBy({ top: deltaY });
}

export function scrollBelowBars(): void {
  document.addEventListener('wheel', passWheelOn, { passive: true });
}
