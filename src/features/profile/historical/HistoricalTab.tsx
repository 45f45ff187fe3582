/*
 * Loads a player's archive summary and shows it as a card, followed by a calendar of its play
 * days. The query's select runs readArchive first, so the empty check and both parts work on what
 * it returns. The calendar is left out when the summary lists no play days.
 */
import type { Phoenix1ArchiveSummary } from "@/api/records/plays";
import { PHOENIX1_BLUE } from "@/kit/chart/phoenix1";
import { Card } from "@/ui/Card";
import { inkOf } from "@/ui/colors";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { EmptyCard } from "../EmptyCard";
import type { ProfilePage } from "../profilePage";
import { archiveSummaryQuery } from "../queries";
import { ArchiveHeatmap } from "./ArchiveHeatmap";
import { archiveSpan, isEmptyArchive } from "./archive";
import { PhoenixArchiveCard } from "./PhoenixArchiveCard";
import { readArchive } from "./readArchive";

/** What the player did on the game's previous version. */
export function HistoricalTab({ player }: ProfilePage) {
  // The spread keeps the query as archiveSummaryQuery describes it and adds only the select.
  const archive = usePageQuery({ ...archiveSummaryQuery(player.id), select: readArchive });
  return (
    <QueryView
      query={archive}
      errorText="Failed to load"
      isEmpty={isEmptyArchive}
      empty={<EmptyCard text="No Phoenix 1 archive data for this player yet" />}
    >
      {(summary) => (
        <>
          <QuietBoundary>
            <PhoenixArchiveCard summary={summary} />
          </QuietBoundary>
          {!!summary.play_days?.length && <PlayDays summary={summary} />}
        </>
      )}
    </QueryView>
  );
}

/**
 * Drawn only for a summary with play days; the calendar and the span below it come from that same
 * summary, but the span needs both its first and last day to name dates.
 */
function PlayDays({ summary }: { summary: Phoenix1ArchiveSummary }) {
  const { theme } = useTheme();
  return (
    <Section title="PHOENIX 1 PLAY ACTIVITY" color={inkOf(theme, PHOENIX1_BLUE)}>
      <Card>
        <ArchiveHeatmap summary={summary} />
        <Txt kind="small" color="textMuted" align="center">
          {archiveSpan(summary)}
        </Txt>
      </Card>
    </Section>
  );
}
