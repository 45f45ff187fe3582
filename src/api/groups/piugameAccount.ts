/*
 * Reads and changes the player's title, avatar and rival on the score site, all through one
 * ApiClient. Plain reads build their address with `reading`, which adds the optional refresh
 * query, while changes are POSTs that carry the choice in the body. A change is typed with the
 * same state record as the matching read, so a caller can put the answer in place of the record it
 * holds.
 */
import { type Id, oneIf, withQuery } from "../address";
import type { ApiClient } from "../client";
import type {
  PiugameAvatarState,
  PiugameRivalState,
  PiugameTitleState,
  RivalSearch,
} from "../records/siteAccount";

type ReadOptions = { refresh?: boolean };

/** `refresh` makes the service read the score site again. */
const reading = (address: string, { refresh }: ReadOptions = {}) =>
  withQuery(address, { refresh: oneIf(refresh) });

/** The player's account on the score site: title, avatar and rival. A change responds with the whole new record. */
export const createPiugameAccountApi = (client: ApiClient) => ({
  titles: (options?: ReadOptions) =>
    client.request<PiugameTitleState>(reading("/api/piugame-account/titles", options)),
  selectTitle: (no: Id) =>
    client.request<PiugameTitleState>("/api/piugame-account/titles/select", {
      method: "POST",
      body: { no },
    }),
  avatars: (options?: ReadOptions) =>
    client.request<PiugameAvatarState>(reading("/api/piugame-account/avatars", options)),
  selectAvatar: (no: Id) =>
    client.request<PiugameAvatarState>("/api/piugame-account/avatars/select", {
      method: "POST",
      body: { no },
    }),

  rival: (options?: ReadOptions) =>
    client.request<PiugameRivalState>(reading("/api/piugame-account/rival", options)),
  // A lookup sent as a POST. Its answer is a RivalSearch, not the rival state, so it must not
  // replace the record that `rival` returned.
  searchRivals: (gameId: string) =>
    client.request<RivalSearch>("/api/piugame-account/rival/search", {
      method: "POST",
      body: { game_id: gameId },
    }),
  registerRival: (no: Id) =>
    client.request<PiugameRivalState>("/api/piugame-account/rival/register", {
      method: "POST",
      body: { no },
    }),
  // A missing and a null `no` both go out as an empty string, so the key stays in the body. A `no`
  // of 0 is kept, because ?? replaces only null and undefined.
  deleteRival: (no?: Id | null) =>
    client.request<PiugameRivalState>("/api/piugame-account/rival/delete", {
      method: "POST",
      body: { no: no ?? "" },
    }),
  // Sends the wanted state, not a toggle, so repeating a call asks for the same state again.
  setRivalEnabled: (enabled: boolean) =>
    client.request<PiugameRivalState>("/api/piugame-account/rival/enabled", {
      method: "POST",
      body: { enabled },
    }),
});
