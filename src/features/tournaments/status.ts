import { formatDate } from "@/lib/time/dates";
import { inks, thin } from "@/ui/colors";
import type { Given } from "@/ui/themes";

type StatusColor = { bg: Given; text: Given; border: Given };

const colorsOf = (text: Given, ground = text): StatusColor => ({
  bg: thin(ground, 0.18),
  text,
  border: thin(ground, 0.45),
});

const completed = { label: "Completed", color: colorsOf(inks.emerald) };
const setup = { label: "Setup", color: colorsOf("#facc15") };
const active = { label: "Active", color: colorsOf("#fb7185", "#f43f5e") };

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
