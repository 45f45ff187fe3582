/*
 * Hides the setup board behind a button and connects it to the actions meant for a running battle:
 * assigning a player here is a substitution.
 */
import { useState } from "react";
import type { TeamBattleState } from "@/api/records/teamBattle";
import type { TournamentPlayer } from "@/api/records/tournaments";
import { Button } from "@/ui/Button";
import { SetupBoard } from "./SetupBoard";
import type { BattleActions } from "./useBattleActions";

/**
 * Everything except actions is passed on to SetupBoard unchanged, so these names must match its
 * props.
 */
type RosterToolsProps = {
  state: TeamBattleState;
  players?: readonly TournamentPlayer[];
  actions: BattleActions;
  onManageRoster: () => void;
};

/** Changes the teams while the battle runs. */
export function RosterTools({ actions, ...board }: RosterToolsProps) {
  // Closing removes the board from the tree, so whatever it holds in its own state is gone when it
  // opens again.
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Button
        block
        variant="secondary"
        label={isOpen ? "CLOSE ROSTER TOOLS ▴" : "ROSTER TOOLS · SUBSTITUTIONS & CAPTAINS ▾"}
        onPress={() => setOpen(!isOpen)}
      />
      {isOpen && (
        <SetupBoard
          {...board}
          busy={actions.isBusy}
          onAssign={actions.substitute}
          onRemove={actions.removeFromBattle}
          onAppoint={actions.appoint}
        />
      )}
    </>
  );
}
