import { answering } from './answering';

/** A view as React Native hands it to the phone. */
interface View {
  name: string;
  props: { text?: string };
  children: View[];
}

const textsOf = ({ name, props, children }: View): string[] =>
  name === 'RCTRawText' ? [props.text ?? ''] : children.flatMap(textsOf);

/** Draws nothing, but knows which texts are to be seen. */
export function createScreen() {
  let shown: View[] = [];
  const changed = ({ name, props, children }: View, change: Partial<View>): View => ({
    name,
    props: { ...props, ...change.props },
    children: change.children ?? children,
  });
  return {
    texts: () => shown.flatMap(textsOf),
    /** The global `nativeFabricUIManager`. Views never change; a changed one is a new one. */
    uiManager: answering({
      createNode: (_tag: number, name: string, _root: number, props: View['props']): View => ({
        name,
        props,
        children: [],
      }),
      cloneNodeWithNewProps: (view: View, props: View['props']) => changed(view, { props }),
      // The new children are appended one by one.
      cloneNodeWithNewChildren: (view: View) => changed(view, { children: [] }),
      cloneNodeWithNewChildrenAndProps: (view: View, props: View['props']) =>
        changed(view, { children: [], props }),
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
