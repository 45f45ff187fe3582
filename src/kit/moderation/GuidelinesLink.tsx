/*
 * Renders a text link, worded by its caller, that opens the guidelines page; its own alignment
 * keeps it from stretching across the column.
 */
import { openLegalPage } from "@/shell/legal";
import { Press } from "@/ui/Press";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

export function GuidelinesLink({ label }: { label: string }) {
  return (
    <Press
      role="link"
      hitSlop={space.s}
      onPress={() => void openLegalPage("guidelines")}
      style={{ alignSelf: "flex-start", paddingVertical: space.xs }}
    >
      <Txt kind="label" color="accent">
        {label}
      </Txt>
    </Press>
  );
}
