import { useLayoutEffect, useState } from "react";

/**
 * Props for a component that keeps count of what it renders while it renders. React may drop a render in the background
 * half way, as when somebody types on; the count would then be that of rows which never came. So the component gets new
 * props only once they are final, in a render that nothing interrupts, and still before anything is painted.
 */
export function useSettledProps<Props extends object>(props: Props, isAwake = true) {
  const [settled, setSettled] = useState(props);
  useLayoutEffect(() => {
    if (isAwake) setSettled(props);
  }, [props, isAwake]);
  return settled;
}
