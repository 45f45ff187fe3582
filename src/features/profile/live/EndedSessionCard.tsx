/*
 * Shows a finished session as a card that links to its room. The figures from figuresOf are used
 * twice, as the row of stats and as words in the card's label. Without a summary there are no
 * figures, and the plain counts of songs and messages stand in for them in both places.
 */
import type { EndedSession } from "@/api/records/live";
import { formatDate } from "@/lib/time/dates";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { Stat } from "@/ui/Stat";
import { Txt } from "@/ui/Txt";
import { figuresOf } from "./figures";
import { ProfileLiveTopSongs } from "./ProfileLiveTopSongs";
import { SessionPress } from "./SessionPress";

/** A session that is over, with its recap if there is one. */
export function EndedSessionCard({ entry }: { entry: EndedSession }) {
  const { session, summary, play_count, message_count } = entry;
  // An empty title falls back too, which ?? would not do.
  const title = session?.title || "Live session";
  const date = formatDate(session?.started_at);
  const counts = `${play_count ?? 0} songs · ${message_count ?? 0} messages`;
  const figures = figuresOf(entry);
  // A pair such as "CLEAR RATE" and "67%" becomes "67% clear rate". With no figures the joined
  // text is empty, and that is what makes the label fall back to the counts.
  const words = figures.map(([name, value]) => `${value} ${name.toLowerCase()}`);
  // Trimming turns a name made only of spaces into an empty one, so the "AT" row is left out for
  // it as for a missing name.
  const machine = summary?.sessionMachineName?.trim();
  return (
    <SessionPress
      session={session}
      label={[title, date, words.join(", ") || counts].filter(Boolean).join(", ")}
    >
      <Card>
        <Row gap="s" align="baseline">
          <Txt kind="heading" numberOfLines={1} style={{ flex: 1 }}>
            {title}
          </Txt>
          <Txt kind="caption" color="textDim">
            {date}
          </Txt>
        </Row>
        {summary ? (
          <>
            <Row gap="s" align="flex-start">
              {figures.map(([name, value]) => (
                <Stat key={name} label={name} value={value} />
              ))}
            </Row>
            <ProfileLiveTopSongs summary={summary} />
          </>
        ) : (
          <Txt kind="small" color="textMuted">
            {counts}
          </Txt>
        )}
        {!!machine && (
          <Row gap="s">
            <Txt kind="eyebrow" color="textDim">
              AT
            </Txt>
            <Txt kind="small" color="textMuted" numberOfLines={1} style={{ flex: 1 }}>
              {machine}
            </Txt>
          </Row>
        )}
      </Card>
    </SessionPress>
  );
}
