import type { PiugameTitle } from "@/api/records/siteAccount";
import { percentOf } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";

const families: Record<string, string> = {
  S: "Singles skill",
  D: "Doubles skill",
  "P.B": "Pumbility",
  LEGACY: "Legacy",
  PHOENIX: "Phoenix",
  "CO-OP": "Co-op",
};

/** The heading of a family's titles. */
export function familyLabel(family: string | null | undefined) {
  if (!family) return "Achievements";
  if (Object.hasOwn(families, family)) return String(families[family]);
  return family.replace(/(?<![\p{L}\d_])\p{L}/gu, (letter) => letter.toUpperCase());
}

export type TitleFilter = "all" | "owned" | "locked";

/** The titles that match the filter and whose name or requirement contains the search text. */
export function matchTitles(titles: readonly PiugameTitle[], filter: TitleFilter, search: string) {
  const words = search.trim().toLowerCase();
  return titles.filter(
    ({ owned, name, requirement }) =>
      (filter === "all" || !!owned === (filter === "owned")) &&
      `${name ?? ""} ${requirement ?? ""}`.toLowerCase().includes(words),
  );
}

export type TitleRowItem = PiugameTitle | string;

/** Each family's heading with its titles below it, families in the order of their first title. */
export const inFamilies = (titles: readonly PiugameTitle[]): TitleRowItem[] =>
  [...Map.groupBy(titles, ({ family }) => family ?? "")].flatMap(([family, members]) => [
    familyLabel(family),
    ...members,
  ]);

const ratioOf = ({ progress }: PiugameTitle) => readNumber(progress?.ratio);

export const titlePercent = (title: PiugameTitle) => percentOf(ratioOf(title));

/** The three locked titles that the player is nearest to. */
export const closestTitles = (titles: readonly PiugameTitle[]) =>
  titles
    .filter((title) => !title.owned && title.progress && ratioOf(title) < 1)
    .sort((a, b) => ratioOf(b) - ratioOf(a))
    .slice(0, 3);
