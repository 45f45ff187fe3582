import { createContext, type ReactNode, use, useState } from "react";

export const Resting = createContext(false);

/** Whether what is around a component is being sent, and can't be changed meanwhile. */
export const useIsResting = () => use(Resting);

type RestProps = { when: boolean; children: ReactNode };

/** As a browser's disabled `fieldset`. What people would still type or choose inside would be lost, or look as if it was sent. */
export const Rest = ({ when, children }: RestProps) => (
  <Resting value={use(Resting) || when}>{children}</Resting>
);

/** Whether what is being sent comes from this form. One that was opened since isn't held up by what an earlier one has sent. */
export function useIsFromHere(isSending: boolean) {
  const [isEarlier, setEarlier] = useState(isSending);
  if (isEarlier && !isSending) setEarlier(false);
  return isSending && !isEarlier;
}
