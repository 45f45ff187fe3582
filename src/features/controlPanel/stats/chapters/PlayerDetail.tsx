/*
 * Shows one player's window as a heading, a strip of figures, a bar of modes and bars of levels.
 * Everything comes from the player passed in. The service may leave details out, so songs, average
 * level and both breakdowns have words of their own for what is not known.
 */
import type { TopPlayer } from "@/api/records/platformStats";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminMetricStrip } from "@/kit/admin/AdminMetricStrip";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { formatNumber } from "@/lib/figures";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { Bars } from "../Bars";
import { accountHandle, compactTotal, reportDay } from "../labels";
import { StackedBar } from "../StackedBar";

/**
 * Asks for null and undefined by name, so a real 0 is still told as a number. An average level of
 * 17 with one decimal reads "17.0", a missing one "Unavailable".
 */
const ifKnown = (value: number | null | undefined, decimals?: number) =>
  value === undefined || value === null ? "Unavailable" : formatNumber(value, decimals);

/** What one player has played in the window, by mode and level. */
export function PlayerDetail({ player }: { player: TopPlayer }) {
  // mode_mix may be missing and is checked before its fields are read. levels is mapped unchecked,
  // and relies on the report's reader turning a missing list into an empty one.
  const { mode_mix, levels } = player;
  // The distinct counts go before the plain ones, and `??` gives way only on null or undefined, so
  // a distinct count of 0 stands.
  return (
    <>
      <Column gap="xxs">
        <Txt kind="heading" role="heading">
          {accountHandle(player.username)}
        </Txt>
        <Txt kind="small" color="textMuted">
          {`${reportDay(player.first_play)} → ${reportDay(player.last_play)}`}
        </Txt>
      </Column>
      <AdminMetricStrip
        metrics={[
          { label: "Plays", value: formatNumber(player.plays) },
          { label: "Steps", value: compactTotal(player.steps) },
          { label: "Songs", value: ifKnown(player.distinct_songs ?? player.songs) },
          { label: "Charts", value: formatNumber(player.distinct_charts ?? player.charts) },
          { label: "Average level", value: ifKnown(player.average_level, 1) },
        ]}
      />
      <AdminSubsection title="Mode mix">
        {mode_mix ? (
          <StackedBar
            parts={[
              { label: "Single", value: mode_mix.single, colour: "accent" },
              { label: "Double", value: mode_mix.double, colour: "skill" },
              { label: "Co-Op / other", value: mode_mix.other, colour: "gold" },
            ]}
          />
        ) : (
          <AdminEmpty>Mode detail is not available from this server yet.</AdminEmpty>
        )}
      </AdminSubsection>
      <AdminSubsection title="Levels played">
        <Bars
          tint="skill"
          empty="Level detail is not available from this server yet."
          data={levels.map(({ level, plays }) => ({
            label: `Level ${level}`,
            value: plays,
          }))}
        />
      </AdminSubsection>
    </>
  );
}
