/*
 * Takes a battle from its setup through draws and scores to its end. `create` is typed to answer
 * with the new duel's id alone, and that id addresses all the other calls. Drawing, scoring and
 * removing a song declare no answer type, so `get` is the way to read the state after them.
 */
import { type Id, path } from "../address";
import type { ApiClient } from "../client";
import type { Duel } from "../records/battles";

/**
 * No field is optional, so the caller has to fill in both players completely, ids and skills
 * included.
 */
export type DuelSetup = {
  name: string;
  mode: string;
  best_of: number;
  is_public: boolean;
  player1_name: string;
  player2_name: string;
  player1_avatar: string;
  player2_avatar: string;
  player1_user_id: Id;
  player2_user_id: Id;
  player1_skill_title: string;
  player1_skill_level: number;
  player2_skill_title: string;
  player2_skill_level: number;
};

/** Battles between two players, run by a host. */
export const createDuelsApi = (client: ApiClient) => ({
  get: (duelId: Id) => client.request<Duel>(path`/api/duels/${duelId}`),
  create: (duel: DuelSetup) =>
    client.request<Pick<Duel, "id">>("/api/duels", { method: "POST", body: duel }),
  // Changes this one flag and sends nothing else of the setup.
  setVisibility: (duelId: Id, isPublic: boolean) =>
    client.request(path`/api/duels/${duelId}/visibility`, {
      method: "PATCH",
      body: { is_public: isPublic },
    }),
  draw: (duelId: Id, draw: { level: number; draw_mode: string }) =>
    client.request(path`/api/duels/${duelId}/draw`, { method: "POST", body: draw }),
  // Sends both players' scores together. `song_entry_id` names the entry in the duel, not the song
  // as such.
  score: (duelId: Id, score: { song_entry_id: Id; player1_score: number; player2_score: number }) =>
    client.request(path`/api/duels/${duelId}/score`, { method: "POST", body: score }),
  removeSong: (duelId: Id, entryId: Id) =>
    client.request(path`/api/duels/${duelId}/song/${entryId}`, { method: "DELETE" }),
  end: (duelId: Id) => client.request(path`/api/duels/${duelId}/end`, { method: "POST" }),
});
