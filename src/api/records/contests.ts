/*
 * Joins tournaments and duels in one record; either list may be missing, never null.
 */
import type { Duel } from "./battles";
import type { Tournament } from "./tournaments";

export type Dashboard = { tournaments?: readonly Tournament[]; duels?: readonly Duel[] };
