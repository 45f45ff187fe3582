import { createContext, type ReactNode, use } from "react";

const Resting = createContext(false);

/** Whether what is around a component is being sent, and can't be changed meanwhile. */
export const useIsResting = () => use(Resting);

type RestProps = { when: boolean; children: ReactNode };

/** As a browser's disabled `fieldset`. What people would still type or choose inside would be lost, or look as if it was sent. */
export const Rest = ({ when, children }: RestProps) => (
  <Resting value={use(Resting) || when}>{children}</Resting>
);

/** What opens above something that rests doesn't rest with it. */
export const NewStart = ({ children }: { children: ReactNode }) => (
  <Resting value={false}>{children}</Resting>
);
