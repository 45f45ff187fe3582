/*
 * Keeps the play or replay on show in one shared store; each opener returns a state with only its
 * own field, and `closePlay`, also handed to `watchSessions`, returns an empty one.
 */
import type { Play } from "@/api/records/plays";
import { watchSessions } from "@/api/session";
import { createStore } from "@/lib/store";

export type Replay = { url: string; title: string; playId?: Play["play_id"] };

export const shownPlay = createStore<{ play?: Play; replay?: Replay }>({});

export const openPlay = (play: Play) => shownPlay.set(() => ({ play }));
export const openReplay = (replay: Replay) => shownPlay.set(() => ({ replay }));
export const closePlay = () => shownPlay.set(() => ({}));

watchSessions(closePlay);
