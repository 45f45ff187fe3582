import { Txt, type TxtProps } from "./Txt";
import { useNow } from "./ticker";

type AgeProps = {
  of: string | null | undefined;
  /** The formatter; the wording differs from list to list. */
  by: (time: string | null | undefined, now: number) => string;
  color?: TxtProps["color"];
};

/** How long ago something was, kept up to date while it is on screen. */
export function Age({ of, by, color = "textDim" }: AgeProps) {
  const now = useNow();
  return (
    <Txt kind="caption" color={color}>
      {by(of, now)}
    </Txt>
  );
}
