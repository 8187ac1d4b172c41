import { type NavigationProp, type ParamListBase, StackActions } from '@react-navigation/native';

const helpPage = 'ConnectionHelp';

type State = ReturnType<NavigationProp<ParamListBase>['getState']>;

const findHelpPage = (state?: State) => state?.routes.find(({ name }) => name === helpPage);

/** Goes back to the page that connection help was opened from, in the connect flow or in the help pages. */
export function leaveTroubleshooting(navigation: NavigationProp<ParamListBase>): void {
  const state = navigation.getState();
  const at = state.routes.findIndex(({ name }) => name === helpPage);
  if (at > 0) {
    navigation.dispatch(StackActions.pop(state.index - at + 1));
    return;
  }
  const outer = navigation.getParent();
  const helpPages = outer?.getState().routes.map((route) => route.state as State | undefined);
  const stack = helpPages?.findLast(findHelpPage);
  // First the page that nobody sees, then the connect flow above it.
  const page = findHelpPage(stack);
  if (stack && page && stack.index > 0)
    outer?.dispatch({ ...StackActions.pop(1), source: page.key, target: stack.key });
  outer?.goBack();
}
