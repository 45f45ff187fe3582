import type {
  WeeklyChallengeAward,
  WeeklyChallengeHome,
  WeeklyChallengePreview,
  WeeklyChallengeWeek,
} from "@/api/records/weeklyChallenges";
import { caller, type Endpoints } from "../call.ts";
import {
  awardsOf,
  type Challenge,
  challengeOf,
  type Division,
  podiumOf,
} from "../world/challenges.ts";

const playersIn = ({ plays }: Challenge, division: Division) =>
  new Set(plays[division].map(({ play }) => play.player)).size;

function asWeek(challenge: Challenge): WeeklyChallengeWeek {
  const levels = [...challenge.charts.main].map(({ level }) => level);
  return {
    week_key: challenge.weekKey,
    status: challenge.ends > Date.now() ? "active" : "finalized",
    starts_at_utc: new Date(challenge.starts).toISOString(),
    ends_at_utc: new Date(challenge.ends).toISOString(),
    chart_count: levels.length,
    participant_count: playersIn(challenge, "main"),
    challenge_min_level: Math.min(...levels),
    challenge_max_level: Math.max(...levels),
  };
}

const asAward = (place: ReturnType<typeof awardsOf>[number]): WeeklyChallengeAward => ({
  award_key: place.category,
  rank: place.rank,
  user_id: place.player.id,
  username_snapshot: place.player.username,
  avatar_snapshot: place.player.avatar,
  points: place.points,
  clears: place.clears,
});

/** The hardest charts, which make the best pictures of a week. */
const previews = ({ weekKey, charts }: Challenge, division: Division): WeeklyChallengePreview[] =>
  [...charts[division]].slice(-12).map(({ id, mode, level, song }) => ({
    id: `${weekKey}-${id}`,
    division,
    mode,
    level,
    song_title_snapshot: song.title,
    jacket_url_snapshot: song.jacket,
  }));

/** The weekly challenge: a set of charts from Monday to Sunday. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/weekly-challenges/home", (c) => {
    caller(c);
    const challenge = challengeOf(world());
    return c.json({
      week: asWeek(challenge),
      participantCount: playersIn(challenge, "main"),
      awards: awardsOf(challenge).map(asAward),
      challengePreviews: [...previews(challenge, "main"), ...previews(challenge, "coop")],
      coopSummary: {
        chartCount: challenge.charts.coop.size,
        participantCount: playersIn(challenge, "coop"),
        top3: podiumOf(challenge.plays.coop).map(({ player, ...place }) => ({
          ...place,
          user_id: player.id,
          username: player.username,
          avatar: player.avatar,
        })),
      },
    } satisfies WeeklyChallengeHome);
  });
};
