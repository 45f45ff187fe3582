/*
 * Turns two chosen players and the rules into the record that sets up a duel, and does the small
 * calculations the setup shares, such as a player's line of details. It keeps no state.
 */
import { isSameId } from "@/api/address";
import type { DuelSetup } from "@/api/groups/duels";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import type { PlayMode } from "../playModes";
import type { Player } from "../queries";

/** "EXPERT LV.4 · 12,345 PUMBILITY" */
export function playerMeta(player: Player | undefined) {
  // A rating that reads as 0 becomes false, which the filter drops together with a missing title.
  // With neither left the result is an empty string, and callers show a word of their own.
  const rating = readNumber(player?.pumbility);
  return [player?.skill_title, rating !== 0 && `${formatNumber(rating)} PUMBILITY`]
    .filter(Boolean)
    .join(" · ")
    .toUpperCase();
}

export const isSame = (one: Player | undefined, other: Player | null | undefined) =>
  isSameId(one?.id, other?.id);

/** How many charts decide a battle. */
export const winsNeeded = (bestOf: number) => Math.ceil(bestOf / 2);

type Rules = { mode: PlayMode; bestOf: number; isPublic: boolean };

/**
 * The order matters: the first argument becomes player 1. A level that is missing, unreadable or 0
 * becomes 1, as both NaN and 0 fall through the ||.
 */
export const setupOf = (one: Player, other: Player, rules: Rules): DuelSetup => ({
  name: `${one.username ?? ""} vs ${other.username ?? ""}`,
  mode: rules.mode,
  best_of: rules.bestOf,
  is_public: rules.isPublic,
  player1_name: one.username ?? "",
  player2_name: other.username ?? "",
  player1_avatar: one.avatar ?? "",
  player2_avatar: other.avatar ?? "",
  player1_user_id: one.id,
  player2_user_id: other.id,
  player1_skill_title: one.skill_title ?? "",
  player1_skill_level: Number(one.skill_level) || 1,
  player2_skill_title: other.skill_title ?? "",
  player2_skill_level: Number(other.skill_level) || 1,
});
