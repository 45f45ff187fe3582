import type { B1gOneBoard, B1gOneChart, B1gOneRound } from "@/api/records/practice";
import { plainRecord } from "@/kit/chart/plainRecord";
import { readNumber } from "@/lib/numbers";
import { asRecord, listFrom, recordFrom, recordsIn } from "@/lib/records";

const withScore = <T extends { score: number }>(play: T): T => ({
  ...plainRecord(play),
  score: readNumber(play.score),
});

function cleanChart({ best, history, photos, ...chart }: B1gOneChart): B1gOneChart {
  return {
    ...plainRecord(chart),
    attempts: readNumber(chart.attempts),
    target_score: readNumber(chart.target_score),
    best: asRecord(best) && withScore(best as NonNullable<typeof best>),
    history: recordsIn(history).map(withScore),
    photos: recordsIn(photos).map(plainRecord),
  };
}

const cleanRound = ({ groups, summary, ...round }: B1gOneRound): B1gOneRound => ({
  ...plainRecord(round),
  summary: { charts: readNumber(summary?.charts), played: readNumber(summary?.played) },
  groups: recordsIn(groups).map(({ charts, ...group }) => ({
    ...plainRecord(group),
    charts: recordsIn(charts).map(cleanChart),
  })),
});

export function cleanBoard(answer: B1gOneBoard): B1gOneBoard {
  const { event, tournaments, tournament, distinct_summary, rounds } = recordFrom(answer);
  return {
    event: plainRecord(asRecord(event) ?? {}),
    tournaments: recordsIn(tournaments).map(plainRecord),
    tournament: plainRecord(recordFrom(tournament)),
    distinct_summary: plainRecord(recordFrom(distinct_summary)),
    rounds: listFrom(rounds).map(cleanRound),
  };
}
