import type { TeamBattleTeam } from "@/api/records/teamBattle";
import { inkOf, inkOn, readColor } from "@/ui/colors";
import { brand, type Theme, themes } from "@/ui/themes";

type Hex = `#${string}`;

const looks = [
  { sideColor: "#3569E8", tint: "#111E49" },
  { sideColor: "#F2762E", tint: "#3B1B0D" },
] as const;

/** What lies between the two tints. */
export const nearBlack = "#070A08";

/** A team as it is drawn. */
export type Side = {
  team: TeamBattleTeam;
  /** In capitals. */
  code: string;
  name: string;
  /** The team's own colour, or that of its side. */
  color: Hex;
  sideColor: Hex;
  /** A dark ground. */
  tint: Hex;
};

/** Left and right. */
export const sidesOf = (teams: readonly TeamBattleTeam[]): Side[] =>
  looks.flatMap((look, index) => {
    const team = teams[index];
    if (!team) return [];
    return {
      ...look,
      team,
      code: (team.team_key ?? "").toUpperCase(),
      name: team.name || "Team",
      color: readColor(team.color, look.sideColor),
    };
  });

/** A side's colour for text, readable on cards and on its tint. */
export const inkOfSide = (theme: Theme, { tint }: Side, color: Hex) =>
  theme === themes.light ? inkOf(theme, color) : inkOn(tint, color);

/** For text on a ground of that colour: nearly black or nearly white. */
export const inkUpon = (color: Hex) => inkOn(color, brand.black);
