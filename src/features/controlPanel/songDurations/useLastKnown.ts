import { useState } from "react";

/** The latest value that was there: what frames a list stays while another page of it loads. */
export function useLastKnown<T>(value: T | undefined) {
  const [last, setLast] = useState(value);
  if (value !== undefined && value !== last) setLast(value);
  return value ?? last;
}
