/*
 * Draws one chart of a shared list as a link to its song page, with its target and how far the
 * viewed member has come. The row knows nothing of members: it is given only `completed` and
 * `attempts`, and ProgressMark turns these into a tick, a dash or a number of tries.
 */
import { View } from "react-native";
import type { SharedListItem } from "@/api/records/lists";
import { displaySongTitle } from "@/i18n/songTitles";
import { ChartBadge } from "@/kit/chart/ChartBadge";
import { ChartRow } from "@/kit/chart/ChartRow";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";

type SharedItemRowProps = {
  item: SharedListItem;
  /** By the member whose progress is shown. */
  completed: boolean;
  /**
   * Left out if the member has no entry for this chart, and taken as zero then.
   */
  attempts?: number;
};

export function SharedItemRow({ item, completed, attempts = 0 }: SharedItemRowProps) {
  // Mode and level go into a badge beside the target, which is why the row's own badge is turned
  // off.
  const { chartId, mode, level, jacketUrl } = item;
  const title = displaySongTitle(item.songTitle);
  // An item without a target is shown as one to pass.
  const target = `target ${item.target || "PASS"}`;
  return (
    <Card padded={false}>
      <ChartRow
        wide
        role="link"
        onPress={() => openPath(links.song(chartId))}
        jacketUrl={jacketUrl}
        withBadge={false}
        fallback=" "
        title={title}
        line={
          <Row gap="s" style={{ paddingTop: space.xxs }}>
            <ChartBadge mode={mode} level={level} />
            <Txt kind="small" color="textMuted">
              {target}
            </Txt>
          </Row>
        }
        right={<ProgressMark completed={completed} attempts={attempts} />}
      />
    </Card>
  );
}

/**
 * Being done outranks the tries: a chart completed after 3 attempts shows the tick, and one still
 * open after 3 shows "3 tried".
 */
function ProgressMark({ completed, attempts }: { completed: boolean; attempts: number }) {
  // An icon has no words of its own, so the view around it carries the spoken text.
  if (completed || attempts <= 0) {
    return (
      <View {...described(completed ? "done" : "not tried")}>
        <IconSymbol
          name={completed ? "checkmark.circle.fill" : "minus.circle"}
          size={24}
          color={completed ? "emerald" : "textDim"}
        />
      </View>
    );
  }
  return (
    <Column align="center">
      <Txt kind="label" tabular>
        {attempts}
      </Txt>
      <Txt kind="caption" color="textMuted">
        tried
      </Txt>
    </Column>
  );
}
