/*
 * Shows plays by mode, by level within each mode, by song and by chart, each as ranked bars in a
 * card. All of it comes from the one `data` object, and the view neither fetches nor keeps state.
 */
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { Card } from "@/ui/Card";
import { Notice } from "@/ui/states";
import type { VenueActivity } from "./queries";
import { RankBars } from "./RankBars";

/**
 * The loose comparison catches both null and undefined, which give no note, while 0 still gives "0
 * players".
 */
const countPlayers = (players?: number | null) =>
  players == null ? undefined : `${players} players`;

/** What was played at the venue. */
export function PlayView({ data }: { data: VenueActivity }) {
  const { attribution, by_mode, by_level, top_songs, top_charts } = data;
  // An empty caveat falls back to the label, and if that is empty, too, no notice appears.
  const caveat = attribution.caveat || attribution.label;
  // A set keeps the order of first appearance, so each mode gets one heading, in the order of
  // `by_level`. A mode without level rows gets none.
  const modes = new Set(by_level.map(({ mode }) => mode));
  return (
    <>
      {caveat && <Notice stay tone="success" text={caveat} />}
      <Card
        title="Singles, Doubles and CoOp"
        description="Captured result rows during attendance windows."
      >
        <RankBars rows={by_mode.map(({ mode, plays }) => ({ label: mode, value: plays }))} />
      </Card>
      <Card
        title="Levels"
        description="Kept separate by mode so unlike difficulty scales are not blended."
      >
        {[...modes].map((mode) => (
          <AdminSubsection key={mode} title={mode}>
            <RankBars
              rows={by_level
                .filter((row) => row.mode === mode)
                .map(({ level, plays }) => ({ label: String(level), value: plays }))}
            />
          </AdminSubsection>
        ))}
      </Card>
      <Card title="Most-played songs">
        <RankBars
          rows={top_songs.map(({ title, plays, players }) => ({
            label: title || "Unknown song",
            value: plays,
            note: countPlayers(players),
          }))}
        />
      </Card>
      <Card title="Most-played charts">
        <RankBars
          rows={top_charts.map(({ title, mode, level, plays, players }) => ({
            label: `${title || "Unknown song"} · ${mode} ${level}`,
            value: plays,
            note: countPlayers(players),
          }))}
        />
      </Card>
    </>
  );
}
