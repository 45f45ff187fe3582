import { type Id, path } from "../address";
import type { ApiClient } from "../client";
import type { B1gOneBoard, B1gOnePhoto, B1gOneProgress } from "../records/practice";

/** Set one at a time; the other stays as it is. A target of 0 removes it. */
export type Practice = { chart_key: string } & ({ target_score: number } | { hj: 0 | 1 });

/** Practice for the song list of the V1A VOZ tournament. */
export const createB1gOneApi = (client: ApiClient) => ({
  summary: () => client.request<B1gOneProgress>("/api/v1a-voz/summary"),
  board: (tournamentKey: string) =>
    client.request<B1gOneBoard>(path`/api/v1a-voz/board?tournament=${tournamentKey}`),
  savePractice: (practice: Practice) =>
    client.request("/api/v1a-voz/practice", { method: "PUT", body: practice }),
  /** The form holds `chart_key`, then the file `photo`. */
  addPhoto: (photo: FormData) =>
    client.request<{ photo: B1gOnePhoto }>("/api/v1a-voz/photos", {
      method: "POST",
      body: photo,
      timeoutMs: 30_000,
    }),
  deletePhoto: (photoId: Id) =>
    client.request<{ id: Id; chart_key: string }>(path`/api/v1a-voz/photos/${photoId}`, {
      method: "DELETE",
    }),
});
