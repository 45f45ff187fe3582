/*
 * Lets an admin watch the two ranking imports, start them and page through their past runs. The
 * status query leads: whether a job runs decides if the history is polled, which buttons can be
 * pressed and when everything is refreshed. A start goes through the shared admin writes and then
 * marks the job as running in the cached status, so that the rest of the panel follows without
 * waiting for a fetch. On the way to another page of runs the rows are missing and a loading state
 * stands in, while the totals stay.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { changeCached, refreshAll } from "@/api/cache";
import { lookWhether } from "@/api/lostAnswers";
import type { RankingJob, RankingRunKind } from "@/api/records/adminRankings";
import { adminApi } from "@/api/registry";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { AdminPagination } from "@/kit/admin/AdminPagination";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { plural } from "@/lib/labels";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { LoadingState, Notice } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { loginText, runLines } from "./formats";
import {
  fetchSchedulers,
  isAnyRunning,
  runsQuery,
  type Schedulers,
  schedulersQuery,
} from "./queries";
import { SchedulerCard } from "./SchedulerCard";

const { leaderboards } = adminApi;

/**
 * `job` is more than a name: it is also the key of that job's status in `Schedulers`, and both the
 * look after a lost answer and the cache change index by it.
 */
const jobs = [
  {
    job: "pumbility",
    start: leaderboards.runPumbility,
    label: "Run Pumbility now",
    running: "Pumbility running",
    done: "Global Pumbility sync started.",
  },
  {
    job: "over",
    start: leaderboards.runOver,
    label: "Run OVER 20 now",
    running: "OVER 20 running",
    done: "OVER Lv.20 sync started.",
  },
] as const;

/**
 * `label` stands on the switch, while `words` goes into the count above the history, as in "45
 * full sync runs".
 */
const kinds: { value: RankingRunKind; label: string; words: string }[] = [
  { value: "sync", label: "Full sync", words: "full sync" },
  { value: "backfill", label: "Backfill", words: "backfill" },
  { value: "pumbility", label: "Global Pumbility", words: "global Pumbility" },
];

/** The imports of the score site's boards: when they run, how they went, and a way to start one. */
export function LeaderboardJobsAdminPanel() {
  const client = useQueryClient();
  const schedulers = usePageQuery(schedulersQuery());
  // When this falls from true to false, the cleanup of the effect below refreshes all data. It
  // also runs if the panel is left while a job is still going.
  const isRunning = isAnyRunning(schedulers.data);
  // Kind and page change in one update. If they were apart, a new kind could be asked for with the
  // old kind's page number before it went back to 1.
  const [{ kind, page }, setShown] = useState({ kind: "sync" as RankingRunKind, page: 1 });
  const runs = usePageQuery(runsQuery(kind, page, isRunning));
  const { busy, run, banner } = useAdminWrites("ranking-jobs");
  // `busy` tells only that some write is under way; this tells which button has to show it.
  const [started, setStarted] = useState<RankingJob>();

  // What has just ended has brought a line of the history, and new boards.
  useEffect(() => (isRunning ? () => refreshAll(client) : undefined), [client, isRunning]);

  // Sends the start of one job and remembers it before the write begins, so that the right button
  // shows the progress from the outset.
  const start = ({ job, start: send, done }: (typeof jobs)[number]) => {
    setStarted(job);
    run({
      send,
      what: job,
      // If the answer is lost, the job may have started all the same. The status is fetched anew
      // for this, not taken from the cache, and a job that runs counts as started.
      recover: () => lookWhether(fetchSchedulers, (now) => !!now[job].running),
      done,
      failed: "Could not start this job.",
      // Marking the job here makes `isRunning` true at once: its button is disabled and both
      // queries begin to poll. Only this job's status is replaced, and the other keeps its own.
      onSuccess: () =>
        changeCached(client, schedulersQuery(), (all: Schedulers) => ({
          ...all,
          [job]: { ...all[job], running: true },
        })),
    });
  };

  const words = kinds.find(({ value }) => value === kind)?.words;
  return (
    <>
      <Card
        title="Leaderboard jobs"
        description="Monitor the PIUGame imports that power global Pumbility and OVER Lv.20-derived rankings."
        right={
          <RefreshButton
            query={{
              isFetching: runs.isFetching,
              // Status and history are separate queries, so a refresh by hand has to ask for both.
              refetch: () => Promise.all([schedulers.refetch(), runs.refetch()]),
            }}
          />
        }
      >
        <AdminFeedback {...banner} />
        <QueryView query={schedulers} errorText="Could not load scheduler status.">
          {({ over, pumbility }) => {
            // Either scheduler may bring the login, and that of OVER is preferred. If neither
            // does, the empty object counts as not configured: the notice turns to an error and
            // both buttons are disabled.
            const login = over.authentication ?? pumbility.authentication ?? {};
            return (
              <>
                <Row wrap gap="m" align="stretch">
                  <SchedulerCard title="OVER Lv.20" status={over} />
                  <SchedulerCard title="Global Pumbility" status={pumbility} />
                </Row>
                <Notice
                  stay
                  tone={login.configured ? "success" : "error"}
                  text={`Scraper authentication: ${loginText(login)}`}
                />
                <Row wrap gap="s">
                  {jobs.map((each) => {
                    // Each button follows its own scheduler, so a running Pumbility job does not
                    // block OVER 20. A write that is under way disables both.
                    const isOn = !!(each.job === "over" ? over : pumbility).running;
                    return (
                      <Button
                        key={each.job}
                        icon="arrow.triangle.2.circlepath"
                        label={isOn ? each.running : each.label}
                        busy={busy && started === each.job}
                        disabled={busy || isOn || !login.configured}
                        onPress={() => start(each)}
                      />
                    );
                  })}
                </Row>
              </>
            );
          }}
        </QueryView>
      </Card>
      <Card title="Run history" description={runs.data && plural(runs.data.total, `${words} run`)}>
        <AdminSegmented
          options={kinds}
          value={kind}
          onChange={(next) => setShown({ kind: next, page: 1 })}
        />
        <QueryView
          query={runs}
          errorText="Could not load run history."
          isEmpty={({ rows }) => rows?.length === 0}
          empty={<AdminEmpty>No runs logged for this job.</AdminEmpty>}
        >
          {({ rows }) =>
            rows ? (
              <Column>
                {rows.map((each) => (
                  <QuietBoundary key={`${each.run_type} ${each.id}`}>
                    <AdminDataRow {...runLines(each, kind)} metaLines={0} />
                  </QuietBoundary>
                ))}
              </Column>
            ) : (
              <LoadingState />
            )
          }
        </QueryView>
        <AdminPagination
          page={page}
          // A page that has failed still needs a way back.
          totalPages={Math.max(page, runs.data?.totalPages ?? 1)}
          onChange={(next) => setShown({ kind, page: next })}
        />
      </Card>
    </>
  );
}
