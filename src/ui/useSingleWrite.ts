import { type UseMutationOptions, useMutation } from "@tanstack/react-query";
import { useRef } from "react";

/** A write that can't run twice at a time: the lock goes on at the press, before anything can be drawn. */
export function useSingleWrite<Data, Input>(options: UseMutationOptions<Data, Error, Input>) {
  const { mutateAsync, isPending, error } = useMutation(options);
  const running = useRef(false);
  const write = (input: Input, onSuccess?: () => void) => {
    if (running.current) return;
    running.current = true;
    void mutateAsync(input)
      // A failure is told by `error`.
      .then(onSuccess, () => undefined)
      .finally(() => {
        running.current = false;
      });
  };
  return { write, isPending, error };
}
