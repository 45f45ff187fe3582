import { Children, type ReactNode, useState } from "react";
import type { ChartDetail } from "@/api/records/songs";
import { openPlay, openReplay } from "@/kit/score/playViewer";
import { useAuth } from "@/shell/session";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Section } from "@/ui/Section";
import { ChartActions } from "./ChartActions";
import { type ChartFacts, listItem, viewerReplay } from "./chart";
import { ChartCommunity } from "./community/ChartCommunity";
import { ChartDifficulty } from "./difficulty/ChartDifficulty";
import { SaveToListSheet } from "./lists/SaveToListSheet";
import { OfficialChartVideo } from "./OfficialChartVideo";
import { BestSection } from "./scores/BestSection";
import { FriendsSection } from "./scores/FriendsSection";
import { HistorySection } from "./scores/HistorySection";
import { Phoenix1Best } from "./scores/Phoenix1Best";
import { friendPlay, ownPlay, phoenix1Play } from "./scores/scores";
import { ChartSkillsSection } from "./skills/ChartSkillsSection";

type ChartSectionsProps = {
  chartId: number;
  chart: ChartFacts;
  detail: ChartDetail;
  loadedAt: number;
};

/** Everything below the chart's head, from the viewer's own scores to what others say. */
export function ChartSections({ chartId, chart, detail, loadedAt }: ChartSectionsProps) {
  const { user } = useAuth();
  const [saving, setSaving] = useState(false);
  const { user_summary, history, friend_records, official_video_id } = detail;
  const phoenix1 = user_summary?.phoenix1_best;
  const replay = viewerReplay(detail);
  return (
    <Apart>
      <ChartActions
        chartId={chartId}
        chart={chart}
        onSave={user ? () => setSaving(true) : undefined}
      />
      {user_summary && (
        <BestSection
          best={user_summary.best}
          onScorePress={(best) => openPlay(ownPlay(chartId, detail, best, user?.id))}
          onReplayPress={replay && (() => openReplay(replay))}
        />
      )}
      <ChartDifficulty chartId={chartId} mode={chart.mode ?? ""} level={Number(chart.level) || 0} />
      {phoenix1 && (
        <Phoenix1Best
          p1={phoenix1}
          onPress={() => openPlay(phoenix1Play(chartId, chart, phoenix1))}
        />
      )}
      {!!official_video_id && (
        <Section title="OFFICIAL CHART VIDEO">
          <OfficialChartVideo videoId={official_video_id} />
        </Section>
      )}
      {!!history?.length && (
        <HistorySection
          history={history}
          onRowPress={(play) => openPlay(ownPlay(chartId, detail, play, user?.id))}
        />
      )}
      {!!friend_records?.length && (
        <FriendsSection
          records={friend_records}
          chart={chart}
          onRowPress={(record) => openPlay(friendPlay(chartId, chart, record))}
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
        <ChartCommunity
          chartId={chartId}
          officialTier={typeof chart.tier_name === "string" ? chart.tier_name : null}
        />
      </Section>
      {user && (
        <SaveToListSheet
          visible={saving}
          onClose={() => setSaving(false)}
          item={listItem(chartId, detail, loadedAt)}
        />
      )}
    </Apart>
  );
}

/** An odd record takes its own section away, and leaves the others. */
const Apart = ({ children }: { children: ReactNode }) =>
  Children.map(children, (section) => <QuietBoundary>{section}</QuietBoundary>);
