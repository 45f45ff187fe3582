import { useIsFocused } from "expo-router";
import { createContext, type ReactNode, use, useDeferredValue } from "react";

const Front = createContext(true);

/**
 * Around each page. Its reads rest while it is covered, and go on once it has come back: a tab shows what it had at
 * once, and neither page holds up the change.
 */
export const InFront = ({ children }: { children: ReactNode }) => (
  <Front value={useDeferredValue(useIsFocused())}>{children}</Front>
);

/** Whether a page's reads go on. */
export const useIsInFront = () => use(Front);
