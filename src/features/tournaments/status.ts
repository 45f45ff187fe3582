import { formatDate } from "@/lib/time/dates";
import type { Given } from "@/ui/themes";

type StatusColor = { bg: Given; text: Given; border: Given };

const colorsOf = (text: Given, rgb: string): StatusColor => ({
  bg: `rgba(${rgb}, 0.18)`,
  text,
  border: `rgba(${rgb}, 0.45)`,
});

const completed = { label: "Completed", color: colorsOf("#34d399", "52, 211, 153") };
const setup = { label: "Setup", color: colorsOf("#facc15", "250, 204, 21") };
const active = { label: "Active", color: colorsOf("#fb7185", "244, 63, 94") };

function statusOf(phase: string | null | undefined) {
  const word = String(phase ?? "").toUpperCase();
  return word === "COMPLETED" ? completed : word === "SETUP" ? setup : active;
}

/** The words for a tournament's status, which its `phase` tells. */
export const tournamentStatusLabel = (phase: string | null | undefined) => statusOf(phase).label;

/** For a `Pill`: its ground, text and border. */
export const tournamentStatusColor = (phase: string | null | undefined) => statusOf(phase).color;

/** "Mar 4, 2026", in the phone's language. */
export const formatTournamentDate = (value: string | null | undefined) =>
  formatDate(String(value ?? "").trim());
