/*
 * Sums up a live session in one card: title and host in the header, then schedule and machine,
 * then four tiles of figures. Missing texts fall back to general wording or drop their line, and
 * missing figures count as 0.
 */
import type { LiveSessionSummary } from "@/api/records/social";
import { LiveTag } from "@/kit/cards/LiveTag";
import { Column } from "@/ui/Row";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { useTheme } from "@/ui/theme";
import { scheduleOf } from "./figures";
import { HeadLine, MarkerCard } from "./MarkerCard";

function hostLine({ hostUsername, participantRole }: LiveSessionSummary) {
  if (!hostUsername) return "Live session recap";
  // Case is ignored, so "CoHost" counts too. Any other role, or none, reads "Hosted".
  const isCohost = participantRole?.toLowerCase() === "cohost";
  return `${isCohost ? "Co-hosted" : "Hosted"} by ${hostUsername}`;
}

/** The result of a live session. Its figures are shown as the service wrote them. */
export function LiveSessionCard({ summary }: { summary: LiveSessionSummary }) {
  const { theme } = useTheme();
  // Serves as the text and as part of the check that leaves out the whole column when there is
  // neither schedule nor machine.
  const schedule = scheduleOf(summary);
  const machine = summary.sessionMachineName;
  // Also decides how clears read: 9 clears of 12 songs give "9/12", while 3 clears without a song
  // count give just "3".
  const songs = summary.songCount || 0;
  const clears = summary.clearCount || 0;
  return (
    <MarkerCard
      eyebrow="Tavoro Live Recap"
      title={summary.sessionTitle || "Tavoro Live"}
      lines={<HeadLine text={hostLine(summary)} />}
      right={<LiveTag />}
      style={{ backgroundColor: theme.surfaceMuted, borderColor: theme.accentTint }}
    >
      {(schedule || machine) && (
        <Column gap="xxs">
          <HeadLine wrap text={schedule} />
          <HeadLine wrap text={machine && `Machine: ${machine}`} />
        </Column>
      )}
      <StatGrid>
        <StatTile raised label="Songs" value={String(songs)} />
        <StatTile
          raised
          label="Clears"
          value={songs ? `${clears}/${songs}` : String(clears)}
          color="success"
        />
        <StatTile raised label="Perfects" value={`${summary.perfectRate || 0}%`} color="skill" />
        <StatTile raised label="Chat" value={String(summary.messageCount || 0)} />
      </StatGrid>
    </MarkerCard>
  );
}
