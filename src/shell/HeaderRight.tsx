import { useNavigation } from "expo-router";
import { type ReactNode, useLayoutEffect } from "react";

/** At the right of the navigator's header, for as long as this is shown. Given as an option, it would stay there. */
export function HeaderRight({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: () => children });
    return () => navigation.setOptions({ headerRight: undefined });
  }, [navigation, children]);
  return null;
}
