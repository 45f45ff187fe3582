/*
 * Builds the two cards that a play can become in a chat: a shared score and a challenge to beat
 * it. Both take their facts from `scoreFacts` and give undefined when it finds no chart path, so
 * callers must handle a play that can't be sent. Each result is wrapped under its own key,
 * `link_share` or `challenge_card`.
 */
import type { ChallengeCardEmbed, LinkShareEmbed } from "@/api/records/embeds";
import type { Play } from "@/api/records/plays";
import { fmtNum } from "@/lib/figures";
import { scoreFacts } from "../score/scoreFacts";

/** A play as a card in a chat. Undefined without a chart, since the card would open nothing. */
export function scoreShare(play: Play): { link_share: LinkShareEmbed } | undefined {
  // `previous` may be missing. The old score, old grade and delta are then left out altogether
  // instead of being sent as undefined.
  const { chartPath, title, mode, level, score, gradeLabel, previous } = scoreFacts(play);
  if (!chartPath) return undefined;
  return {
    link_share: {
      version: 1,
      kind: "score_share",
      path: chartPath,
      chartPath,
      title,
      songTitle: title,
      mode,
      level,
      score,
      grade: gradeLabel,
      plate: play.plate,
      isStageBreak: !!play.is_stage_break,
      perfect: play.perfect,
      great: play.great,
      good: play.good,
      bad: play.bad,
      miss: play.miss,
      playerName: play.username,
      playerAvatar: play.avatar,
      jacketUrl: play.jacket_url,
      playedAt: play.played_at_utc || play.date_played,
      replayUrl: play.replay_embed_url,
      overTop100Rank: play.over_top100_rank,
      ...(previous && {
        oldScore: previous.score,
        oldGrade: play.old_grade,
        scoreDelta: previous.delta,
      }),
    },
  };
}

export function challenge(play: Play): { challenge_card: ChallengeCardEmbed } | undefined {
  const { chartPath, title, mode, level, score, gradeLabel } = scoreFacts(play);
  if (!chartPath) return undefined;
  // The formatted score is for the words on the card only; `targetScore` keeps the value as
  // `scoreFacts` gave it.
  const target = fmtNum(score);
  return {
    challenge_card: {
      version: 1,
      kind: "beat_score",
      path: chartPath,
      chartPath,
      title: `Beat my score on ${title}`,
      subtitle: `${gradeLabel} · ${target}`,
      targetLabel: `Beat ${target}`,
      detailLabel: gradeLabel,
      songTitle: title,
      mode,
      level,
      targetScore: score,
      targetGrade: gradeLabel,
    },
  };
}
