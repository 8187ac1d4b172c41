import { canBePressed, type View, withAllWithin } from './screen';

const isStack = ({ name }: View) => name === 'RNSScreenStack';

/** Of stacks within one another the innermost, as it is in front. */
const frontStack = (views: View[]): View | undefined => {
  const stack = views.find(isStack);
  return stack && (frontStack(stack.children.slice(-1).flatMap(withAllWithin)) ?? stack);
};

/**
 * Whether the header of the page in front leads back on an iPhone, by a button of the page or by the system's own. That
 * one knows only the stack that the page is in, and each modal page with a header has a stack of its own.
 */
export function hasWayBack(views: View[]): boolean {
  const pages = frontStack(views)?.children ?? [];
  const header = pages.at(-1)?.children.find(({ name }) => name === 'RNSScreenStackHeaderConfig');
  if (!header || header.props.hidden) return false;
  const left = header.children.filter(({ props }) => props.type === 'left');
  if (left.length > 0) return left.flatMap(withAllWithin).some(canBePressed);
  return pages.length > 1 && !header.props.hideBackButton;
}
