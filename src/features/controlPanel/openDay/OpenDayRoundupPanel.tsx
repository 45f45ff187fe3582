/*
 * Fetches the round-up for a range of days and lays it out as a column of cards. The outer
 * component settles whether there is anything to show, and only then does `Roundup` take the
 * report apart and pass its lists to the headline, the player entries and the play rows. Pumbility
 * that was earned is kept apart from what filled empty slots, both in its own card and in the
 * closing list of players still filling their top 50.
 */
import type { OpenDayRoundup } from "@/api/records/openDay";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { formatNumber } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { Stat } from "@/ui/Stat";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { Headline } from "./Headline";
import { clearCaption, points, shortDay, titleName, upscoreCaption, weekdayLabel } from "./labels";
import { PlayerEntry } from "./PlayerEntry";
import { PlayRow } from "./PlayRow";
import { openDayQuery } from "./queries";

type OpenDayRoundupPanelProps = { from: string; to: string };

/** What was played at the venue on the days of an event, and by whom. */
export function OpenDayRoundupPanel({ from, to }: OpenDayRoundupPanelProps) {
  // The range is all that the query depends on here, so another `from` or `to` asks for another
  // report.
  const query = usePageQuery(openDayQuery(from, to));
  return (
    <QueryView query={query} errorText="Could not load the round-up">
      {(report) => {
        // The query can succeed without a report, which is different from a report without
        // activity.
        if (!report) return <AdminEmpty>Nothing to report.</AdminEmpty>;
        const { totals, window } = report;
        // Titles alone are enough to show the round-up; it counts as empty only if there are
        // neither plays nor titles. The days named in the message come from the report, not from
        // the props.
        if (!totals?.plays && !totals?.achievements) {
          return (
            <AdminEmpty>
              {`No activity recorded between ${weekdayLabel(window?.from)} and ${weekdayLabel(window?.to)}.`}
            </AdminEmpty>
          );
        }
        return <Roundup report={report} />;
      }}
    </QueryView>
  );
}

/**
 * Lists are shown in the order they arrive and nothing is sorted here. The cuts to 12 top scores,
 * 8 hardest clears, 8 beaten scores and 10 new clears keep the first ones, so "top" and "hardest"
 * hold only if the report is already in that order.
 */
function Roundup({ report }: { report: OpenDayRoundup }) {
  // An absent list counts as empty. The cards for players, top scores and hardest clears stay even
  // then, while those for beaten scores, new clears, titles and backfills are left out. A beaten
  // score has no plain `score` or `grade`, so its new ones are copied into those fields for
  // `PlayRow`.
  const { players = [], top_scores = [], hardest_cleared = [], upscores = [] } = report;
  // The time of a title is cut from the text of `awarded_at`: "2026-07-26T14:05:00" gives "14:05".
  // No time zone is applied, so it reads as the service wrote it. An absent time becomes an empty
  // text, so the cut cannot fail.
  const { new_clears = [], achievements = [], backfills = [] } = report;
  return (
    <Column gap="l">
      <InTurn first={3}>
        <Headline report={report} />
        <Pumbility pumbility={report.pumbility} />
        <Card title="Who played" description="Ordered by plays over the weekend.">
          <InTurn>
            {players.map((player) => (
              <PlayerEntry key={player.user_id} player={player} />
            ))}
          </InTurn>
        </Card>
        <Card title="Top scores of the weekend">
          <InTurn>
            {top_scores.slice(0, 12).map((play, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: plays have no ids
              <PlayRow key={place} play={play} />
            ))}
          </InTurn>
        </Card>
        <Card title="Hardest cleared" description="Stage-fails excluded.">
          <InTurn>
            {hardest_cleared.slice(0, 8).map((play, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: plays have no ids
              <PlayRow key={place} play={play} />
            ))}
          </InTurn>
        </Card>
        {upscores.length > 0 && (
          <Card
            title="Scores beaten"
            description="Biggest improvements on charts they had already played."
          >
            <InTurn>
              {upscores.slice(0, 8).map((play, place) => (
                <PlayRow
                  // biome-ignore lint/suspicious/noArrayIndexKey: plays have no ids
                  key={place}
                  play={{ ...play, score: play.new_score, grade: play.new_grade }}
                  caption={upscoreCaption(play)}
                />
              ))}
            </InTurn>
          </Card>
        )}
        {new_clears.length > 0 && (
          <Card
            title="New clears"
            description="First-time clears made here. First-link imports are excluded."
          >
            <InTurn>
              {new_clears.slice(0, 10).map((clear) => (
                <PlayRow key={clear.id} play={clear} caption={clearCaption(clear)} />
              ))}
            </InTurn>
          </Card>
        )}
        {achievements.length > 0 && (
          <Card title="Titles earned">
            {achievements.map(({ username, awarded_at = "", ...title }, place) => (
              <AdminDataRow
                // biome-ignore lint/suspicious/noArrayIndexKey: several may earn the same title
                key={place}
                title={titleName(title, " — ")}
                detail={`${username || "someone"} · ${awarded_at.slice(11, 16)} on ${shortDay(awarded_at)}`}
              />
            ))}
          </Card>
        )}
        {backfills.length > 0 && (
          <Card
            title="Top 50 still filling"
            description="Shown for completeness — clears that took empty slots at their whole rating, not weekend progress on a full pool."
          >
            {backfills.map(({ username, chart_count, pumbility_gain }, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a player may have several
              <Txt key={place} kind="small" color="textMuted">
                {`${username || "someone"} — ${formatNumber(chart_count)} charts into the top 50, +${points(pumbility_gain)} pumbility`}
              </Txt>
            ))}
          </Card>
        )}
      </InTurn>
    </Column>
  );
}

/**
 * Shows the two kinds of growth side by side and never adds them up. The report may lack the whole
 * part, so each figure is read with that in mind, and the number of players then falls back to 0.
 */
const Pumbility = ({ pumbility }: Pick<OpenDayRoundup, "pumbility">) => (
  <Card
    title="Pumbility"
    description="Split, because most of the raw total was never earned this weekend."
  >
    <Row gap="s" align="flex-start">
      <Stat label="Earned at the dojo" value={`+${points(pumbility?.earned)}`} color="accent" />
      <Stat
        label="Filled empty top-50 slots"
        value={`+${points(pumbility?.backfilled)}`}
        color="textMuted"
      />
    </Row>
    <Txt kind="small" color="textMuted">
      {pumbility?.first_link_count ?? 0} players had a top 50 that was still filling over the
      weekend — new to the game, or newly linked with their history arriving at once. Each of their
      new clears added its whole rating rather than a margin, so that pumbility is a different kind
      of growth from the earned figure. It is kept apart from it, and out of the clears below.
    </Txt>
  </Card>
);
