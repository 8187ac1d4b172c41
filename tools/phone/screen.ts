import { answering } from './answering';

/** A view as React Native hands it to the phone. */
interface View {
  name: string;
  props: { text?: string; onClick?: boolean; accessibilityState?: { disabled?: boolean } };
  /** By which React Native knows the view again in an event. */
  handle: unknown;
  children: View[];
}

type EventHandler = (handle: unknown, name: string, event: object) => void;

const textsOf = ({ name, props, children }: View): string[] =>
  name === 'RCTRawText' ? [props.text ?? ''] : children.flatMap(textsOf);

/** The innermost views that can be pressed and show this text. */
const pressable = (view: View, text: string): View[] => {
  if (!textsOf(view).includes(text)) return [];
  const inner = view.children.flatMap((child) => pressable(child, text));
  const { onClick, accessibilityState } = view.props;
  return inner.length === 0 && onClick && !accessibilityState?.disabled ? [view] : inner;
};

/** Draws nothing, but knows which texts are to be seen, and what can be pressed. */
export function createScreen() {
  let shown: View[] = [];
  let onEvent: EventHandler = () => {};
  const changed = (view: View, props: View['props'], children: View[]): View => ({
    ...view,
    props: { ...view.props, ...props },
    children,
  });
  return {
    texts: () => shown.flatMap(textsOf),
    /** As screen readers do, which need no place on the screen. Answers whether there was something to press. */
    press(text: string): boolean {
      const view = shown.flatMap((root) => pressable(root, text)).at(-1);
      if (view) onEvent(view.handle, 'topClick', {});
      return view !== undefined;
    },
    /** The global `nativeFabricUIManager`. Views never change; a changed one is a new one. */
    uiManager: answering({
      registerEventHandler(handler: EventHandler) {
        onEvent = handler;
      },
      createNode: (
        _tag: number,
        name: string,
        _root: number,
        props: View['props'],
        handle: unknown,
      ): View => ({ name, props, handle, children: [] }),
      cloneNodeWithNewProps: (view: View, props: View['props']) => changed(view, props, view.children),
      // The new children are appended one by one.
      cloneNodeWithNewChildren: (view: View) => changed(view, {}, []),
      cloneNodeWithNewChildrenAndProps: (view: View, props: View['props']) => changed(view, props, []),
      appendChild(parent: View, child: View) {
        parent.children.push(child);
        return parent;
      },
      createChildSet: (): View[] => [],
      appendChildToSet: (views: View[], view: View) => void views.push(view),
      completeRoot(_root: number, views: View[]) {
        shown = views;
      },
    }),
  };
}

export type Screen = ReturnType<typeof createScreen>;
