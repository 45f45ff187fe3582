import type { LiveSessionSummary } from "@/api/records/social";
import { LiveTag } from "@/kit/cards/LiveTag";
import { Column } from "@/ui/Row";
import { useTheme } from "@/ui/theme";
import { scheduleOf } from "./figures";
import { HeadLine, MarkerCard } from "./MarkerCard";
import { asText } from "./markers";
import { StatTile, StatTiles } from "./StatTile";

function hostLine({ hostUsername, participantRole }: LiveSessionSummary) {
  const host = asText(hostUsername);
  const isCohost = asText(participantRole).toLowerCase() === "cohost";
  return host ? `${isCohost ? "Co-hosted" : "Hosted"} by ${host}` : "Live session recap";
}

/** How a live session went. Its figures are shown as they were written. */
export function LiveSessionCard({ summary }: { summary: LiveSessionSummary }) {
  const { theme } = useTheme();
  const schedule = scheduleOf(summary);
  const machine = asText(summary.sessionMachineName);
  const songs = asText(summary.songCount) || "0";
  const clears = asText(summary.clearCount) || "0";
  return (
    <MarkerCard
      eyebrow="Tavoro Live Recap"
      title={asText(summary.sessionTitle) || "Tavoro Live"}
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
      <StatTiles>
        <StatTile raised label="Songs" value={songs} />
        <StatTile
          raised
          label="Clears"
          value={songs === "0" ? clears : `${clears}/${songs}`}
          color="success"
        />
        <StatTile
          raised
          label="Perfects"
          value={`${asText(summary.perfectRate) || 0}%`}
          color="skill"
        />
        <StatTile raised label="Chat" value={asText(summary.messageCount) || "0"} />
      </StatTiles>
    </MarkerCard>
  );
}
