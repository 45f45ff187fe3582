/*
 * Turns the service's answer for a board into records with known shapes before the rest of the
 * feature reads them. The work goes from the board down through rounds and groups to charts. At
 * these levels the nested parts are taken out first, cleaned on their own and laid over the plain
 * fields.
 */
import type {
  B1gOneBoard,
  B1gOneChart,
  B1gOneChartGroup,
  B1gOneCounts,
  B1gOneRound,
  B1gOneTournament,
} from "@/api/records/practice";
import { readNumber } from "@/lib/numbers";
import { plainRecord, recordReader, text } from "@/lib/recordReader";
import { asRecord, listFrom, recordFrom, recordsIn } from "@/lib/records";

/** Flags may come as 0 and 1, and a page would show the 0. */
const readResult = <T extends { score: number; is_pass: boolean }>(play: T): T => ({
  ...plainRecord(play),
  score: readNumber(play.score),
  is_pass: !!play.is_pass,
});

/**
 * The nested parts are taken out so that plainRecord gets the flat fields alone. The lines after
 * the spread must stay after it, because they replace raw values: an unmatched of 0 becomes false.
 */
function cleanChart({ best, history, photos, ...chart }: B1gOneChart): B1gOneChart {
  return {
    ...plainRecord(chart),
    attempts: readNumber(chart.attempts),
    target_score: readNumber(chart.target_score),
    unmatched: !!chart.unmatched,
    level_differs: !!chart.level_differs,
    best: asRecord(best) && readResult(best as NonNullable<typeof best>),
    history: recordsIn(history).map(readResult),
    photos: recordsIn(photos).map(plainRecord),
  };
}

/**
 * A summary that is null or missing doesn't throw here: its counts are then read from undefined.
 */
const readCounts = (counts: Partial<B1gOneCounts> | null | undefined): B1gOneCounts => ({
  charts: readNumber(counts?.charts),
  played: readNumber(counts?.played),
  passed: readNumber(counts?.passed),
  targets_set: readNumber(counts?.targets_set),
  targets_met: readNumber(counts?.targets_met),
  hj: readNumber(counts?.hj),
});

const readGroup = recordReader<Omit<B1gOneChartGroup, "charts">>({ label: text });

const cleanRound = ({ groups, summary, ...round }: B1gOneRound): B1gOneRound => ({
  ...plainRecord(round),
  summary: readCounts(summary),
  groups: recordsIn(groups).map(({ charts, ...group }) => ({
    ...readGroup(group),
    charts: recordsIn(charts).map(cleanChart),
  })),
});

export function cleanBoard(answer: B1gOneBoard): B1gOneBoard {
  // A tournament whose key comes out empty is dropped from the list, since the key is what the app
  // finds a tournament by.
  const { event, tournaments, tournament, distinct_summary, rounds } = recordFrom(answer);
  return {
    event: plainRecord(asRecord(event) ?? {}),
    tournaments: recordsIn(tournaments)
      .map(recordReader<B1gOneTournament>({ key: text, name: text }))
      .filter(({ key }) => key),
    tournament: plainRecord(recordFrom(tournament)),
    distinct_summary: readCounts(distinct_summary),
    rounds: listFrom(rounds).map(cleanRound),
  };
}
