/*
 * Lays out the sections of a loaded chart and decides which of them have something to show. One
 * cleaned detail record feeds the score sections, while the difficulty, skills and community parts
 * get the chart id and a few facts. Presses on scores become plays through playBy or phoenix1Play
 * and open with openPlay. Each direct child stands in its own error boundary.
 */
import { Children, type ReactNode, useState } from "react";
import { openPlay, openReplay } from "@/kit/score/shownPlay";
import { useAuth } from "@/shell/session";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Section } from "@/ui/Section";
import { ChartActions } from "./ChartActions";
import { listItem, viewerReplay } from "./chart";
import type { ChartFacts, CleanDetail } from "./clean";
import { ChartCommunity } from "./community/ChartCommunity";
import { ChartDifficulty } from "./difficulty/ChartDifficulty";
import { SaveToListSheet } from "./lists/SaveToListSheet";
import { OfficialChartVideo } from "./OfficialChartVideo";
import { BestSection } from "./scores/BestSection";
import { FriendsSection } from "./scores/FriendsSection";
import { HistorySection } from "./scores/HistorySection";
import { Phoenix1Best } from "./scores/Phoenix1Best";
import { phoenix1Play, playBy } from "./scores/scores";
import { ChartSkillsSection } from "./skills/ChartSkillsSection";

type ChartSectionsProps = {
  chartId: number;
  chart: ChartFacts;
  detail: CleanDetail;
  /**
   * Becomes addedAt of a saved list item, so the best score is dated by when it was loaded, not by
   * when the sheet was opened.
   */
  loadedAt: number;
};

/** Everything below the chart's head, from the viewer's own scores to the community. */
export function ChartSections({ chartId, chart, detail, loadedAt }: ChartSectionsProps) {
  const { user } = useAuth();
  // The state lives here because the button in ChartActions opens the sheet and the sheet, a
  // sibling, closes itself.
  const [saving, setSaving] = useState(false);
  const { user_summary, history, friend_records, official_video_id } = detail;
  // As a constant it keeps its non-null type inside the onPress callback below; a property read
  // there would have to be checked again.
  const phoenix1 = user_summary?.phoenix1_best;
  // Undefined without a linked video or a replayed play, and BestSection then gets no replay
  // handler.
  const replay = viewerReplay(chart, detail);
  // The id comes last so that the session's id replaces one in the summary. Spreading a missing
  // user adds nothing, so this also works without a summary.
  const viewer = { ...user_summary?.user, id: user?.id };
  // Sections must stay direct children: Children.map doesn't look into fragments, so grouped ones
  // would share a boundary and vanish together.
  return (
    <Isolated>
      <ChartActions
        chartId={chartId}
        chart={chart}
        onSave={user ? () => setSaving(true) : undefined}
      />
      {user_summary && (
        <BestSection
          best={user_summary.best}
          onScorePress={(best) => openPlay(playBy(viewer, chartId, chart, best))}
          onReplayPress={replay && (() => openReplay(replay))}
        />
      )}
      <ChartDifficulty chartId={chartId} mode={chart.mode} level={chart.level} />
      {phoenix1 && (
        <Phoenix1Best
          p1={phoenix1}
          onPress={() => openPlay(phoenix1Play(chartId, chart, phoenix1))}
        />
      )}
      {official_video_id !== "" && (
        <Section title="OFFICIAL CHART VIDEO">
          <OfficialChartVideo videoId={official_video_id} />
        </Section>
      )}
      {history.length > 0 && (
        <HistorySection
          history={history}
          onRowPress={(play) => openPlay(playBy(viewer, chartId, chart, play))}
        />
      )}
      {friend_records.length > 0 && (
        <FriendsSection
          records={friend_records}
          chart={chart}
          onRowPress={({ user: friend, best }) => openPlay(playBy(friend, chartId, chart, best))}
        />
      )}
      <ChartSkillsSection
        chartId={chartId}
        skills={chart.skills}
        isPhoenix2Exclusive={
          chart.is_phoenix2_exclusive === true || chart.steam_link_exclusive === true
        }
      />
      <Section title="COMMUNITY">
        <ChartCommunity chartId={chartId} officialTier={chart.tier_name} />
      </Section>
      {user && (
        <SaveToListSheet
          visible={saving}
          onClose={() => setSaving(false)}
          item={listItem(chartId, chart, user_summary?.best, loadedAt)}
        />
      )}
    </Isolated>
  );
}

/** A section that can't be drawn disappears without the others. */
const Isolated = ({ children }: { children: ReactNode }) =>
  Children.map(children, (section) => <QuietBoundary>{section}</QuietBoundary>);
