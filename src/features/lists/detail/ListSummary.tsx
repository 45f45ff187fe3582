/*
 * Heads the list with its name, the number of charts, the share of targets reached and the button
 * that leads to adding more. The numbers come from one progress calculation over the list.
 */
import type { SongList } from "@/api/records/lists";
import { plural } from "@/lib/labels";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { ProgressBar } from "@/ui/ProgressBar";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { Percent } from "../Percent";
import { listProgress, progressColor } from "../progress";

/** What the list holds, and how far the player has come with it. */
export function ListSummary({ list }: { list: SongList }) {
  const { done, total, pct } = listProgress(list);
  const charts = plural(total, "chart");
  // With 7 charts, 2 of them done, the line reads "7 charts · 2 done · " and then the percentage.
  // An empty list shows just its count, without a bar. The test for more than 0 matters, as a bare
  // total would put a 0 on the screen.
  return (
    <Card>
      <Column gap="xxs">
        <Txt kind="title" role="heading" numberOfLines={2}>
          {list.name || "Untitled list"}
        </Txt>
        <Txt kind="small" color="textMuted">
          {total ? `${charts} · ${done} done · ` : charts}
          {total > 0 && <Percent pct={pct} weight="700" />}
        </Txt>
      </Column>
      {total > 0 && (
        <ProgressBar value={pct} max={100} color={progressColor(pct)} label="Targets reached" />
      )}
      <Button icon="plus" label="Add charts" onPress={() => openPath(links.bulkAdd(list.id))} />
    </Card>
  );
}
