/*
 * Lists the battles that are running, out of the duels the dashboard brings, each as a link to its
 * page. With none running the section is left out, heading included.
 */
import type { Duel } from "@/api/records/battles";
import { readNumber } from "@/lib/numbers";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { ContestRow, ContestSection } from "./ContestSection";
import { isRunning } from "./contests";

/**
 * Limits the rows but not the count: with 11 running, the heading says 11 above 8 rows.
 */
const mostRows = 8;

export function Battles({ duels }: { duels: readonly Duel[] }) {
  const running = duels.filter(isRunning);
  if (running.length === 0) return null;
  return (
    <ContestSection title="1v1 Battles" count={running.length}>
      {running.slice(0, mostRows).map((battle) => (
        <BattleRow key={battle.id} battle={battle} />
      ))}
    </ContestSection>
  );
}

/**
 * A mode that isn't listed, or is missing, is shown as "Single + Double".
 */
const modeLabels = new Map<unknown, string>([
  ["singles", "Singles"],
  ["doubles", "Doubles"],
]);

function BattleRow({ battle }: { battle: Duel }) {
  const { id, player1_name, player2_name, mode, location } = battle;
  // A best_of of 0 is falsy and so gives "Open battle", not "Best of 0".
  const bestOf = readNumber(battle.best_of);
  return (
    <ContestRow
      title={`${player1_name || "Player 1"} vs ${player2_name || "Player 2"}`}
      details={[
        bestOf ? `Best of ${bestOf}` : "Open battle",
        modeLabels.get(mode) ?? "Single + Double",
        location,
      ]}
      badge="LIVE"
      onPress={() => openPath(links.battle(id))}
    />
  );
}
