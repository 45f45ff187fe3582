import { useIsFocused } from "expo-router";
import {
  createContext,
  type ReactNode,
  use,
  useDeferredValue,
  useEffect,
  useRef,
  useState,
} from "react";

const Front = createContext(true);
const Opened = createContext(true);

type InFrontProps = {
  /** Whether the page draws itself before anybody has opened it. */
  isAhead?: boolean;
  children: ReactNode;
};

/**
 * Around each page. Its reads rest while it is covered, and go on once it has come back: a tab shows what it had at
 * once, and neither page holds up the change.
 */
export function InFront({ isAhead = false, children }: InFrontProps) {
  const isFocused = useIsFocused();
  const [wasOpened, setOpened] = useState(isFocused);
  if (isFocused && !wasOpened) setOpened(true);
  return (
    <Opened value={useDeferredValue(wasOpened)}>
      <Front value={useDeferredValue(isFocused || isAhead)}>{children}</Front>
    </Opened>
  );
}

/** Whether a page's reads go on. */
export const useIsInFront = () => use(Front);

/** Whether somebody has seen the page. Until then it draws and reads no more than its first screen. */
export const useWasOpened = () => use(Opened);

/**
 * For what an answer does on a page: whether whoever has pressed still sees what they pressed. An `item` tells it from what
 * may stand in its place by then.
 */
export function useIsHere(item = "here") {
  const isInFront = useIsInFront();
  const shown = useRef("");
  useEffect(() => {
    shown.current = isInFront ? item : "";
    return () => {
      shown.current = "";
    };
  }, [isInFront, item]);
  return () => shown.current === item;
}
