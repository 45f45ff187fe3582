import { useEffect, useEffectEvent, useRef } from "react";

/** Calls back once the value is another than the one last drawn; not for the first. */
export function useAfterChange<Value>(value: Value, onChange: (before: Value) => void) {
  const last = useRef(value);
  const tell = useEffectEvent(onChange);
  useEffect(() => {
    const before = last.current;
    last.current = value;
    if (before !== value) tell(before);
  }, [value]);
}
