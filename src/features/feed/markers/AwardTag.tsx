/*
 * Turns an award's rank and key into a small coloured pill such as "🥇 Overall".
 */
import type { WcAward } from "@/api/records/social";
import { inks, thin } from "@/ui/colors";
import { Pill } from "@/ui/Pill";

const names = new Map([
  ["overall", "Overall"],
  ["singles", "Singles"],
  ["doubles", "Doubles"],
  ["advanced", "Advanced"],
  ["intermediate", "Intermediate"],
]);

type Medal = { mark: string; color: `#${string}`; line: number; wash: number };

const bronze: Medal = { mark: "🥉", color: "#fb923c", line: 0.4, wash: 0.15 };

const medals = new Map<string, Medal>([
  ["1", { mark: "🥇", color: inks.amber, line: 0.45, wash: 0.15 }],
  ["2", { mark: "🥈", color: "#e2e8f0", line: 0.35, wash: 0.1 }],
  ["3", bronze],
]);

export function AwardTag({ award }: { award: WcAward }) {
  const rank = String(award.rank ?? "");
  const key = award.awardKey ?? "";
  // String() lets a numeric 1 and the text "1" find the same medal. Rank 4 has none, so it reads
  // "#4" in bronze's colours.
  const { mark, color, line, wash } = medals.get(rank) ?? { ...bronze, mark: `#${rank}` };
  // A known key beats the label that came along; an empty label falls through to the key.
  const name = names.get(key) ?? (award.awardLabel || key);
  return (
    <Pill color={color} fill={thin(color, wash)} border={thin(color, line)}>
      {`${mark} ${name}`}
    </Pill>
  );
}
