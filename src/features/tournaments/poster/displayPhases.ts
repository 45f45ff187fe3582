/*
 * Turns a tournament and its phases into the short texts of the poster. buildDisplayPhases brings
 * recorded phases and the tournament's own settings into one shape, and getPhaseRules and
 * getAdvancementLabel put parts of that shape into words. Settings may be missing or come as text,
 * so the rules read them through numberIn, and what has no usable number is left out or gets a
 * default.
 */
import type {
  Advancement,
  PhaseConfig,
  Tournament,
  TournamentPhase,
} from "@/api/records/tournaments";
import { isTeamBattle, phaseLabel } from "@/kit/tournament/formats";
import { parseConfig } from "@/kit/tournament/parseConfig";
import { plural } from "@/lib/labels";
import { readNumber } from "@/lib/numbers";
import { text } from "@/lib/recordReader";

/** A phase as the poster shows it. */
export type DisplayPhase = {
  format: string;
  name: string;
  config: PhaseConfig;
  advancement?: Advancement;
};

/** The tournament's phases. One without any describes them in its own settings. */
export function buildDisplayPhases(
  tournament: Pick<Tournament, "config" | "total_rounds">,
  phases: readonly TournamentPhase[],
): DisplayPhase[] {
  // Recorded phases come before the tournament's own settings, which aren't read at all then.
  if (phases.length > 0) {
    return phases.map((phase) => ({
      format: phase.format ?? "",
      name: phaseLabel(phase),
      config: parseConfig(phase.config) ?? {},
      advancement: parseConfig(phase.advancement),
    }));
  }
  // Has to be asked before the settings are read, or a team battle would be described as a round
  // robin of 3 rounds.
  if (isTeamBattle(tournament)) {
    return [{ format: "team_battle", name: phaseLabel({ format: "team_battle" }), config: {} }];
  }
  const config = parseConfig(tournament.config) ?? {};
  const { cards_per_draw, vetoes_per_player, best_of } = config;
  // A total of 0 becomes 3 as well, which `??` would let through.
  const rounds = readNumber(tournament.total_rounds) || 3;
  const roundRobin = {
    format: "round_robin",
    name: "Round Robin",
    config: { rounds, cards_per_draw, vetoes_per_player, best_of },
  };
  if (!config.gauntlet_enabled) return [roundRobin];

  // The gauntlet ends on two levels, the lower one derived from the top: 23 gives 22-23. A top of
  // 1 gives 1 alone, as the lower one never falls below 1.
  const topLevel = readNumber(config.final_single_level) || 25;
  const gauntlet = {
    format: "gauntlet",
    name: "Gauntlet",
    config: {
      start_level: config.start_single_level,
      final_level: Math.max(1, topLevel - 1),
      final_level_max: topLevel,
      best_of: readNumber(config.gauntlet_best_of) || 3,
    },
  };
  // "all" has no label in getAdvancementLabel, so the poster gets no text for it.
  return [{ ...roundRobin, advancement: { type: "all" } }, gauntlet];
}

/** The number in a setting, if there is one. An empty setting is 0. */
function numberIn(setting: unknown) {
  const number = setting === undefined ? Number.NaN : Number(setting);
  // NaN and the infinities become undefined, so callers can set a default with `??` and still keep
  // a real 0.
  return Number.isFinite(number) ? number : undefined;
}

function gauntletLevels(config: PhaseConfig) {
  const { start_single_level, final_single_level, final_single_level_max } = config;
  // The names without "single" come first; the others count only where those are undefined.
  const { start_level = start_single_level, final_level_max = final_single_level_max } = config;
  const single = numberIn(final_single_level);
  const final =
    numberIn(config.final_level) ?? (single === undefined ? 24 : Math.max(1, single - 1));
  // The top is never below the final level. A final_level of 27 gives 27-28, while 28 stays alone
  // because the guess of one level more is capped at 28. With final_single_level 21 and nothing
  // else, final is 20 and top 21.
  const top = Math.max(final, numberIn(final_level_max) ?? single ?? Math.min(final + 1, 28));
  return `Lv ${numberIn(start_level) ?? 19} → Lv ${final}${top === final ? "" : `-${top}`}`;
}

/** How the phase is played, in a few words each. */
export function getPhaseRules({ format, config }: Pick<DisplayPhase, "format" | "config">) {
  const isGauntlet = format === "gauntlet";
  const cards = numberIn(config.cards_per_draw);
  const vetoes = numberIn(config.vetoes_per_player);
  const bestOf = numberIn(config.best_of);
  const rounds = numberIn(config.rounds);
  const pools = numberIn(config.pool_count);
  const minutes = numberIn(config.duration_minutes);
  // Each entry is a text or false. `!!` matters, because the filter below drops only false, and a
  // bare 0 or undefined would stay in the list. Vetoes are compared with undefined instead, so
  // that 0 is told. A gauntlet skips the first three, as its own line covers cards, vetoes and
  // best of.
  const rules = [
    !isGauntlet && !!cards && `${cards} cards drawn`,
    !isGauntlet && vetoes !== undefined && plural(vetoes, "veto", "vetoes"),
    !isGauntlet && !!bestOf && `Best of ${bestOf}`,
    !!rounds && plural(rounds, "round"),
    !!pools && `${pools} pools`,
    !!minutes && `${minutes} min session`,
    isGauntlet && gauntletLevels(config),
    isGauntlet && "Mixed singles/doubles",
    isGauntlet && ((bestOf ?? 3) === 3 ? "5 cards, 1 veto each, Bo3" : `Best of ${bestOf}`),
    format === "b15" && "Best 15 rating-point scores",
  ];
  return rules.filter((rule) => rule !== false);
}

/** Who goes on to the next phase. Nothing if everybody does. */
export function getAdvancementLabel({ advancement }: Pick<DisplayPhase, "advancement">) {
  // A phase without an advancement falls through to undefined, just like "all" or an unknown type.
  const { type, count, threshold } = advancement ?? {};
  if (type === "top_n") return `Top ${text(count) ?? "?"} advance`;
  if (type === "per_pool_top_n") return `Top ${text(count) ?? "?"} per pool advance`;
  if (type === "threshold") return `${text(threshold) ?? "?"}+ points advance`;
  return undefined;
}
