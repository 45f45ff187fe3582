import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { markOf, thin } from "@/ui/colors";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useNow } from "@/ui/ticker";
import { fmtSyncedAt } from "./syncedAt";

/** Warns that the figures aren't current, and opens the page where plays are synced. */
export function StaleSync({ at }: { at: string | null | undefined }) {
  const now = useNow();
  const { theme } = useTheme();
  const { ink, tint } = markOf(theme, "amber");
  return (
    <Card
      small
      role="link"
      onPress={() => openPath(links.account())}
      style={{ backgroundColor: tint, borderColor: thin(ink, 0.4) }}
    >
      <Txt kind="small" color="amber">
        Last sync was {fmtSyncedAt(at, now)} — pull to refresh, or sync again from Account.
      </Txt>
    </Card>
  );
}
