/*
 * Offers the host's way to end the battle, leaving the question and the move itself to onPress.
 */
import { Press } from "@/ui/Press";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import type { Move } from "../queries";

type EndButtonProps = { running?: Move["kind"]; onPress: () => void };

/** In the header: nobody ends a battle with a stray touch on the table. */
export function EndButton({ running, onPress }: EndButtonProps) {
  // Any running move disables and dims the button, but its words change for "end" alone, so a draw
  // in progress does not read as an ending.
  return (
    <Press
      disabled={!!running}
      onPress={onPress}
      style={{
        minWidth: touchSize,
        minHeight: touchSize,
        paddingHorizontal: space.m,
        alignItems: "center",
        justifyContent: "center",
        opacity: running ? 0.5 : 1,
      }}
    >
      <Txt kind="heading" color="danger">
        {running === "end" ? "Ending…" : "End"}
      </Txt>
    </Press>
  );
}
