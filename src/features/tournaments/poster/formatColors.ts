import { markOf } from "@/ui/colors";
import { useTheme } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

const roles = {
  round_robin: "accent",
  pools: "accentMuted",
  single_elim: "gold",
  double_elim: "gold",
  gauntlet: "skill",
  hour_of_power: "accentDeep",
  b15: "silver",
} as const satisfies Record<string, keyof Theme>;

const hasRole = (format: string): format is keyof typeof roles => Object.hasOwn(roles, format);

/** The colour that stands for a format, dark enough to be read on the light theme, and a faint ground for it. */
export function getFormatColor(format: string, theme: Theme) {
  const role = roles[hasRole(format) ? format : "round_robin"];
  return { accent: markOf(theme, role).ink, tint: theme.accentTint };
}

export const useFormatColor = (format: string) => getFormatColor(format, useTheme().theme);
