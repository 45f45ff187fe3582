/*
 * Lays out one skill from the search results as a card: rank on the left, the skill's name over a
 * chart count in the middle, and the signed difference from the player's average on the right.
 */
import type { ChartSearchRow } from "@/api/records/chartSearch";
import { chartLabel } from "@/kit/chart/modes";
import { plural } from "@/lib/labels";
import { CardFrame } from "./CardFrame";
import { FigureColumn } from "./FigureColumn";
import { withSign } from "./formats";
import { Dot, Line, Words } from "./line";
import { RankBadge } from "./RankBadge";

/** How good a player is at one skill, compared with their own average. */
export function SkillCard({ row }: { row: ChartSearchRow }) {
  // song_title isn't drawn itself; it only decides whether the hardest chart's mode and level
  // follow the count.
  const { rank, skill_name, skill_slug, charts, song_title, mode, level } = row;
  // A missing delta counts as 0, which reads "0" without a plus.
  const delta = row.skill_delta ?? 0;
  return (
    <CardFrame
      left={<RankBadge rank={rank} />}
      title={skill_name || skill_slug || "—"}
      line={
        <Line>
          <Words shrink={0}>{plural(charts, "chart")}</Words>
          {!!song_title && (
            <>
              <Dot />
              <Words>hardest {chartLabel(mode, level)}</Words>
            </>
          )}
        </Line>
      }
      right={
        <FigureColumn
          text={withSign(delta)}
          label="vs their avg"
          color={delta > 0 ? "accent" : "danger"}
        />
      }
    />
  );
}
