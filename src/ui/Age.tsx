import { Txt } from "./Txt";
import { useTicks } from "./ticker";

type AgeProps = {
  of: string | null | undefined;
  /** The wording, which differs from list to list. */
  by: (time: string | null | undefined) => string;
};

/** How long ago something was, for as long as it is on screen. */
export function Age({ of, by }: AgeProps) {
  // The same time reads differently a minute later, so the label must not be kept.
  "use no memo";
  useTicks(30_000);
  return (
    <Txt kind="caption" color="textDim">
      {by(of)}
    </Txt>
  );
}
