import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

/** Leaves the screen that calls it as the only one of its stack, so that nothing leads back past it. */
export function useOnlyRoute() {
  const navigation = useNavigation();

  useEffect(() => {
    navigation.dispatch(({ routes, index, ...state }) =>
      CommonActions.reset({ ...state, index: 0, routes: [routes[index]] }),
    );
  }, [navigation]);
}
