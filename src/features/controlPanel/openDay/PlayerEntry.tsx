/*
 * Sums up one player of the round-up: the name, a line of figures, the best and the hardest chart
 * and the titles earned. Parts without data are left out, so entries differ in height. The chart
 * and title texts come from the shared label helpers, which keeps their wording the same as
 * elsewhere in the round-up.
 */
import type { OpenDayPlayer } from "@/api/records/openDay";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { gradeTone } from "@/kit/grade/gradeColor";
import { formatNumber } from "@/lib/figures";
import { inkOf } from "@/ui/colors";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { chartName, points, titleName } from "./labels";

/** What one player did over the weekend. */
export function PlayerEntry({ player }: { player: OpenDayPlayer }) {
  // Either chart may be absent, and its line goes with it. The best score is read from the player,
  // not from the chart, while the grade beside it is the chart's.
  const { best_chart: best, hardest_chart: hardest, achievements = [] } = player;
  const { theme } = useTheme();
  // Plays, steps and charts are given even when they are 0. The other two become `false` when
  // there is nothing to tell and are filtered out before the join: 12 plays, 900 steps and 9
  // charts alone read "12 plays · 900 steps · 9 charts", with no separator left over.
  const stats = [
    `${formatNumber(player.plays)} plays`,
    `${formatNumber(player.steps)} steps`,
    `${formatNumber(player.charts)} charts`,
    !!player.new_clears && `${formatNumber(player.new_clears)} new clears`,
    !!player.pumbility_earned && `+${points(player.pumbility_earned)} pumbility`,
  ];
  // A title's text is also its key, so one player's titles have to differ in their texts.
  return (
    <AdminSubsection>
      <Column gap="xs">
        <Row wrap gap="s">
          <Txt kind="label">{player.username || "deleted account"}</Txt>
          {!!player.first_link && (
            <Pill color="textMuted" border={theme.borderStrong}>
              top 50 filling
            </Pill>
          )}
        </Row>
        <Txt kind="small" color="textMuted">
          {stats.filter(Boolean).join(" · ")}
        </Txt>
        {best && (
          <Txt kind="small" color="textMuted">
            {"Best: "}
            <Txt kind="small" weight="700">
              {`${best.title ?? ""} ${chartName(best)}`}
            </Txt>
            {`  ${formatNumber(player.best_score)} `}
            <Txt kind="small" weight="800" color={inkOf(theme, gradeTone(best.grade))}>
              {best.grade}
            </Txt>
          </Txt>
        )}
        {hardest && (
          <Txt kind="small" color="textMuted">
            {"Hardest cleared: "}
            <Txt kind="small" weight="700">
              {`${hardest.title ?? ""} ${chartName(hardest)}`}
            </Txt>
          </Txt>
        )}
        {achievements.length > 0 && (
          <Row wrap gap="xs">
            {achievements.map((title) => (
              <Pill key={titleName(title, ": ")} color="accent">
                {titleName(title, ": ")}
              </Pill>
            ))}
          </Row>
        )}
      </Column>
    </AdminSubsection>
  );
}
