/*
 * Opens the filters page. The parameters wait in a registry under filterContext and must be stored
 * before navigating, since the route carries only that key.
 */
import { useNavigation } from '@react-navigation/native';
import { type FilterPageParams, filterParamsRegistry } from './filterParams';

/** Opens the filters page for a list. */
export function useOpenFilters(filterContext = 'general') {
  const navigation = useNavigation();
  return (params: FilterPageParams) => {
    filterParamsRegistry.store(filterContext, params);
    navigation.navigate('Filters', { screen: 'Filters', params: { filterContext } });
  };
}
