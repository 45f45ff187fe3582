/*
 * Shows a single settings row that opens the path of the chart randomizer when pressed, with no
 * props and no state of its own.
 */
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { IconSymbol } from "@/ui/IconSymbol";
import { SettingsCard } from "@/ui/SettingsCard";
import { SettingsRow } from "@/ui/SettingsRow";
import { useColor } from "@/ui/theme";

/** To the chart randomizer, for those who want no advice. */
export function ShuffleLink() {
  // The hook returns a lookup, which is called at once with a color name.
  const ink = useColor()("accent");
  return (
    <SettingsCard>
      <SettingsRow
        picture={<IconSymbol name="arrow.triangle.2.circlepath" color={ink} />}
        label="Want a pure shuffle?"
        hint="Draw by mode and level, with no repeats."
        onPress={() => openPath(links.chartRandomizer())}
      />
    </SettingsCard>
  );
}
