/*
 * Lets an admin pick a window of days and a chapter, and shows that part of the platform's report.
 * The panel holds both choices; the window decides which report is fetched, while the chapter only
 * decides which page draws it. The open day is a window of its own: it replaces the report with a
 * roundup panel and hides the chapter choice.
 */
import { useQuery } from "@tanstack/react-query";
import { type ReactNode, useState } from "react";
import type { PlatformStatsReport } from "@/api/records/platformStats";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { ukTodayKey } from "@/lib/time/venueClock";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { Unhurried } from "@/ui/Unhurried";
import { OpenDayRoundupPanel } from "../openDay/OpenDayRoundupPanel";
import { ContentPage } from "./chapters/ContentPage";
import { OverviewPage } from "./chapters/OverviewPage";
import { PeoplePage } from "./chapters/PeoplePage";
import { PlayPage } from "./chapters/PlayPage";
import { SyncPage } from "./chapters/SyncPage";
import { dateTimeLabel, reportDay } from "./labels";
import {
  openDay,
  type Period,
  type PeriodKey,
  periodDays,
  periodOptions,
  resolvePeriod,
} from "./periods";
import { platformReportQuery } from "./queries";

type Chapter = "overview" | "people" | "play" | "content" | "sync";

const chapters: { value: Chapter; label: string }[] = [
  { value: "overview", label: "Overview" },
  { value: "people", label: "People" },
  { value: "play", label: "Play" },
  { value: "content", label: "Content" },
  { value: "sync", label: "Sync" },
];

/**
 * Key and dates are made together, so the marked option and the fetched window can't drift apart.
 * The dates count from today's UK day at the moment of choosing, and stay put if midnight passes
 * while the panel is open.
 */
const choosePeriod = (key: PeriodKey) => ({ key, period: resolvePeriod(key, ukTodayKey()) });

/** The whole platform in figures: one report of a window of days, read chapter by chapter. */
export function PlatformStatsPanel() {
  const [{ key, period }, setChosen] = useState(() => choosePeriod("30d"));
  // Held here rather than in the workbook, so the chapter survives a change of window and a detour
  // to the open day.
  const [chapter, setChapter] = useState<Chapter>("overview");
  const isOpenDay = key === "openday";
  return (
    <>
      <Card
        title="Tavoro analytics"
        description="People, play, content and sync — connected in one operational view."
      >
        <Column gap="xxs">
          <Txt kind="caption" color="textDim">
            Current play window
          </Txt>
          <Txt kind="heading">{period.label}</Txt>
          <Txt kind="small" color="textMuted">
            {periodDays(period)}
          </Txt>
        </Column>
        <AdminSegmented
          label="Play window"
          options={periodOptions}
          value={key}
          onChange={(next) => next !== key && setChosen(choosePeriod(next))}
        />
        {!isOpenDay && (
          <AdminSegmented
            label="Workbook chapter"
            options={chapters}
            value={chapter}
            onChange={setChapter}
          />
        )}
      </Card>
      {isOpenDay ? (
        <OpenDayRoundupPanel {...openDay} />
      ) : (
        <Workbook key={key} {...{ periodKey: key, period, chapter }} />
      )}
    </>
  );
}

type WorkbookProps = { periodKey: PeriodKey; period: Period; chapter: Chapter };

/**
 * The panel keys this by period, so another window mounts it afresh. All chapters read the one
 * query, and changing chapter leaves its options as they are.
 */
function Workbook({ periodKey, period, chapter }: WorkbookProps) {
  const query = useQuery(platformReportQuery(period));
  // Functions rather than elements, so just the chosen page is built, and not before there is data
  // to hand it. The record type makes a chapter without a page a type error.
  const pages: Record<Chapter, (data: PlatformStatsReport) => ReactNode> = {
    overview: (data) => <OverviewPage data={data} period={periodKey} />,
    people: (data) => <PeoplePage data={data} />,
    play: (data) => <PlayPage data={data} />,
    content: (data) => <ContentPage data={data} />,
    sync: (data) => <SyncPage data={data} />,
  };
  return (
    <QueryView
      query={query}
      errorText="Could not load Tavoro statistics"
      isEmpty={(data) => !data}
      empty={<AdminEmpty>No statistics are available for this window.</AdminEmpty>}
    >
      {(data) =>
        data && (
          // Another chapter is another page, of hundreds of bars.
          <Unhurried key={chapter}>
            {pages[chapter](data)}
            <Txt kind="caption" color="textDim" align="center">
              {[
                `Generated ${dateTimeLabel(data.generated_at)}`,
                `first account ${reportDay(data.span.first_signup)}`,
                period.detail,
              ].join(" · ")}
            </Txt>
          </Unhurried>
        )
      }
    </QueryView>
  );
}
