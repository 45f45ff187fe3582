/*
 * Shows a session that is under way as a card linking to its room, with a live mark, the number of
 * viewers, the title and the start. It keeps no state and draws just what LiveTab hands it.
 */
import type { LiveSession, RunningSession } from "@/api/records/live";
import { displaySongTitle } from "@/i18n/songTitles";
import { formatDate } from "@/lib/time/dates";
import { Card } from "@/ui/Card";
import { thin } from "@/ui/colors";
import { Pill } from "@/ui/Pill";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { SessionPress } from "./SessionPress";

/**
 * The border, the pill's fill and the glow are all thinned from this one colour, so a change here
 * carries through to them.
 */
const onAir = "#f43f5e";
const glow = `linear-gradient(${thin(onAir, 0.12)},${thin(onAir, 0.04)})`;

/**
 * The last play's type is looked up on RunningSession, so it follows the record and allows
 * whatever that allows.
 */
type RunningSessionCardProps = { session: LiveSession; lastPlay: RunningSession["last_play"] };

/** A session that can be watched now. */
export function RunningSessionCard({ session, lastPlay }: RunningSessionCardProps) {
  // The pill's text takes the full colour on the light theme and a paler one on the others.
  const { themeKey } = useTheme();
  // Without a title, the last line ends after the start date and has no "Last:" part.
  const song = lastPlay?.song_title;
  return (
    <SessionPress session={session}>
      <Card style={{ borderColor: thin(onAir, 0.5), backgroundImage: glow }}>
        <Row gap="s" justify="space-between">
          <Pill
            color={themeKey === "light" ? onAir : "#fda4af"}
            fill={thin(onAir, 0.2)}
            border={thin(onAir, 0.5)}
          >
            ● LIVE
          </Pill>
          <Txt kind="small" color="textMuted" tabular>
            {`${session.viewer_count ?? 0} watching`}
          </Txt>
        </Row>
        <Txt kind="heading" numberOfLines={2}>
          {session.title || "Live session"}
        </Txt>
        <Txt kind="small" color="textMuted">
          {`Started ${formatDate(session.started_at)}${song ? ` · Last: ${displaySongTitle(song)}` : ""}`}
        </Txt>
      </Card>
    </SessionPress>
  );
}
