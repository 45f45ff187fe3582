/*
 * Gives the battle page its actions for operators and captains. Each action describes a deed, and
 * run turns it into a write: check that the battle is still as expected where that matters, send,
 * read the answer, put it into the cache and refresh the rest. If the answer is lost, the battle
 * is fetched again and isDone decides whether the deed took effect. Actions that need a
 * confirmation pass their run to confirmAction, so the press alone sends nothing.
 */
import { useIsMutating, useQueryClient } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import type { TeamBattleResult } from "@/api/groups/tournaments";
import { lookWhether, readPresent, refusal } from "@/api/lostAnswers";
import type { TeamBattleRound, TeamBattleState, TeamBattleTeam } from "@/api/records/teamBattle";
import { tournamentsApi } from "@/api/registry";
import { findNumber } from "@/lib/numbers";
import { confirmAction } from "@/ui/dialogs";
import { startWrite, useIsWriting } from "@/ui/useWrite";
import { activeRound, selectionOf } from "./battle";
import { fetchTeamBattle, teamBattleQuery } from "./queries";
import { readTeamBattle } from "./read";

type State = TeamBattleState;
type Round = TeamBattleRound;
type Team = TeamBattleTeam;

/**
 * One action, described as data for run. isDone is asked of a battle fetched after a lost answer,
 * isMeant of the battle read just before sending.
 */
type Deed = {
  item: string;
  failureTitle: string;
  send: () => Promise<State>;
  /** Whether the battle shows it, in case its answer is lost. */
  isDone: (battle: State) => boolean;
  /** For what the request doesn't name: whether it is still what the press was about. */
  isMeant?: (battle: State) => boolean;
  /** For buttons that stay open while it runs. */
  queued?: boolean;
};

/**
 * Finds the same round in another state of the battle by its id, as the round held by a button may
 * be out of date. Gives undefined once the round is voided.
 */
const roundIn = ({ rounds }: State, { id }: Round) => rounds.find((each) => isSameId(each.id, id));

/**
 * Looks within the one team, so a player who is in the other team doesn't count.
 */
const memberIn = ({ teams }: State, teamId: Id, playerId: Id) =>
  teams.find(({ id }) => isSameId(id, teamId))?.members.find(({ id }) => isSameId(id, playerId));

const selectionIn = (round: Round | undefined, team: Team) => round && selectionOf(round, team);

/** Whom a team fields, to tell one pick from another. */
function pickIn(round: Round | undefined, team: Team) {
  // Gives undefined while no player is chosen. Player 7 without a partner gives "7 undefined";
  // field builds its text in the same way, so both must keep this form.
  const { player, partner } = selectionIn(round, team) ?? {};
  return player && `${player.id} ${partner?.id}`;
}

/** Whether a team still fields the same as in this round. */
const hasPick = (battle: State, round: Round, team: Team) =>
  pickIn(roundIn(battle, round), team) === pickIn(round, team);

const isPlayed = (round: Round | undefined) => round?.status === "COMPLETED";

/**
 * Compares winners as text, so that a missing winner equals null and an id may be a number or a
 * string. Scores go through findNumber on both sides for the same reason. Every selection has to
 * match, not just the winner.
 */
const hasResult = (round: Round | undefined, { winner_team_id, scores }: TeamBattleResult) =>
  !!round &&
  isPlayed(round) &&
  String(round.winner_team_id ?? "") === String(winner_team_id ?? "") &&
  round.selections.every(
    ({ team_id, score }) => findNumber(score) === findNumber(scores[String(team_id)]),
  );

/** Everything that operator and captains do. Each answer is the whole new battle, which is shown at once. */
export function useBattleActions(tournamentId: Id) {
  // The query is shared with the page, so its key is the cache entry that the answers below
  // replace.
  const client = useQueryClient();
  const query = teamBattleQuery(tournamentId);
  const { queryKey } = query;
  const changing = `team-battle ${tournamentId}`;
  // A name of its own keeps an appointment apart from the changes that isBusy watches, so it
  // doesn't make the page busy.
  const appointing = `team-battle-captain ${tournamentId}`;

  // Takes the deed's three functions out and hands the rest, such as item and failureTitle, on to
  // the write. The default name puts a deed among the changes that isBusy counts.
  const run = ({ send, isDone, isMeant, ...deed }: Deed, name = changing) => {
    const options = {
      name,
      ...deed,
      // Operators and captains act on the same battle: later, this would hit another state of it.
      nowOrNever: true,
      async mutationFn() {
        // Done right before sending, since the question may have stood open while others acted.
        // Deeds without isMeant skip this read and are sent at once.
        if (isMeant && !isMeant(await readPresent(client, query))) {
          throw refusal("Somebody else has changed this round meanwhile, so nothing was sent.");
        }
        // The answer takes the same way through the reader as a polled battle, so the cache holds
        // one shape.
        return readTeamBattle(await send());
      },
      // Sending again could do the deed twice, so a lost answer is settled by looking at a fresh
      // battle.
      recover: () => lookWhether(() => fetchTeamBattle(tournamentId), isDone),
      onSuccess(battle: State) {
        // Exact, so that other entries whose keys begin with this one aren't overwritten with a
        // battle.
        changeCached(client, { queryKey, exact: true }, () => battle);
        refreshAll(client);
      },
    };
    // startWrite may give nothing back, hence the optional call. The catch keeps a failed write
    // from becoming an unhandled rejection, and callers of run learn nothing of the outcome.
    startWrite(client, options, undefined)?.catch(() => undefined);
  };

  // Shared by the void of an active and of a completed round, which differ in their question
  // alone.
  const discard = (round: Round) =>
    run({
      item: `void ${round.id}`,
      failureTitle: "Could not void round",
      send: () => tournamentsApi.voidTeamBattleRound(tournamentId, round.id),
      // A voided round is gone from the list, so its absence is the proof.
      isDone: (battle) => !roundIn(battle, round),
      // A result that has come since would be lost with it.
      isMeant: (battle) => isPlayed(roundIn(battle, round)) === isPlayed(round),
    });
  // Serves both assigning and substituting; substituting sends force as true, while assigning
  // leaves it out.
  const place = (failureTitle: string, teamId: Id, playerId: Id, force?: boolean) =>
    run({
      item: `place ${playerId}`,
      failureTitle,
      send: () => tournamentsApi.assignTeamBattlePlayer(tournamentId, teamId, playerId, force),
      isDone: (battle) => !!memberIn(battle, teamId, playerId),
    });
  // Has the same item as place for that player, as both change where the player belongs.
  const remove = (teamId: Id, playerId: Id, force?: boolean) =>
    run({
      item: `place ${playerId}`,
      failureTitle: "Could not remove player",
      send: () => tournamentsApi.removeTeamBattlePlayer(tournamentId, teamId, playerId, force),
      isDone: (battle) => !memberIn(battle, teamId, playerId),
    });

  return {
    isBusy: useIsMutating({ mutationKey: [changing] }) > 0,
    isDrawing: useIsWriting(changing, "draw"),

    assign: (teamId: Id, playerId: string) => place("Could not assign player", teamId, playerId),
    remove: (teamId: Id, playerId: Id) => remove(teamId, playerId),
    substitute: (teamId: Id, playerId: string) =>
      place("Could not substitute player", teamId, playerId, true),
    // The forced removal, for use during a battle; the plain remove above asks no question and
    // sends no force.
    removeFromBattle: (teamId: Id, playerId: Id) =>
      confirmAction(
        "Remove this player mid-battle?",
        "Past games stand as played. The slot opens for a substitute.",
        () => remove(teamId, playerId, true),
        { confirmLabel: "Remove player", destructive: true },
      ),
    appoint: (teamId: Id, playerId: Id, name: string) =>
      confirmAction(
        `Make ${name} captain?`,
        "The captain is the only one who nominates and confirms picks for their team.",
        () =>
          run(
            {
              item: `${teamId}`,
              failureTitle: "Could not appoint captain",
              // Names team and player in full, so no isMeant is needed.
              send: () => tournamentsApi.appointTeamBattleCaptain(tournamentId, teamId, playerId),
              isDone: (battle) => !!memberIn(battle, teamId, playerId)?.is_captain,
              queued: true,
            },
            appointing,
          ),
        { confirmLabel: "Appoint captain" },
      ),

    draw: () =>
      run({
        item: "draw",
        failureTitle: "Could not draw a chart",
        send: () => tournamentsApi.drawTeamBattleRound(tournamentId),
        // The new round's id can't be known beforehand, so the presence of an active round is
        // taken as proof.
        isDone: (battle) => !!activeRound(battle),
      }),
    field: (round: Round, team: Team, playerId: Id, partnerId?: Id) =>
      run({
        item: `field ${team.id}`,
        failureTitle: "Could not field player",
        send: () =>
          tournamentsApi.selectTeamBattlePlayer(
            tournamentId,
            round.id,
            playerId,
            team.id,
            partnerId,
          ),
        // Compares player and partner together: the same player with another partner is a
        // different pick. Without a partner both texts end in "undefined" and still match.
        isDone: (battle) => pickIn(roundIn(battle, round), team) === `${playerId} ${partnerId}`,
      }),
    lock: (round: Round, team: Team) =>
      confirmAction(
        `Confirm ${selectionOf(round, team)?.player?.name || "this player"}?`,
        "Once confirmed, the pick stays sealed and cannot be changed unless the operator resets both teams.",
        () =>
          run({
            item: `lock ${team.id}`,
            failureTitle: "Could not confirm player",
            send: () => tournamentsApi.lockTeamBattlePlayer(tournamentId, round.id, team.id),
            // Being locked isn't enough, since somebody else may have locked another player. The
            // pick must also equal the one in the round that the question was about.
            isDone: (battle) =>
              !!selectionIn(roundIn(battle, round), team)?.locked && hasPick(battle, round, team),
            // Operator and captain both pick for a team, and only the player in the question was agreed to.
            isMeant: (battle) => hasPick(battle, round, team),
          }),
        { confirmLabel: "Confirm player" },
      ),
    unlock: (round: Round, team: Team) =>
      confirmAction(
        `Unlock ${team.name || "this team"}'s pick?`,
        "Their captain chooses and confirms again. The other team stays sealed.",
        () =>
          run({
            item: `unlock ${team.id}`,
            failureTitle: "Could not unlock pick",
            send: () => tournamentsApi.unlockTeamBattleSelection(tournamentId, round.id, team.id),
            // Also holds when the round or the selection is no longer there, as nothing is locked
            // then.
            isDone: (battle) => !selectionIn(roundIn(battle, round), team)?.locked,
          }),
        { confirmLabel: "Unlock pick" },
      ),
    reset: (round: Round) =>
      confirmAction(
        "Reset both picks?",
        "The revealed matchup will be cleared and both teams must choose again.",
        () =>
          run({
            item: "reset",
            failureTitle: "Could not reset picks",
            send: () => tournamentsApi.resetTeamBattleRound(tournamentId, round.id),
            // Back in the picking phase means that the reset has taken effect; the picks
            // themselves aren't compared.
            isDone: (battle) => roundIn(battle, round)?.status === "PICKING",
          }),
        { confirmLabel: "Reset picks", destructive: true },
      ),
    record: (round: Round, result: TeamBattleResult) =>
      run({
        item: "record",
        failureTitle: "Could not record result",
        send: () => tournamentsApi.recordTeamBattleResult(tournamentId, round.id, result),
        // Compares winner and scores as well as the status, so a different result recorded by
        // somebody else doesn't pass for this one.
        isDone: (battle) => hasResult(roundIn(battle, round), result),
      }),
    discardActive: (round: Round) =>
      confirmAction(
        "Void this round?",
        "The drawn chart and any picks are discarded; the game slot reopens for a fresh draw. Use this when the machine is missing the song or the draw must be redone.",
        () => discard(round),
        { confirmLabel: "Void round", destructive: true },
      ),
    discardCompleted: (round: Round) =>
      confirmAction(
        round.set_number && round.game_number
          ? `Void set ${round.set_number} game ${round.game_number}?`
          : `Void round ${round.round_number}?`,
        "The result is discarded, the set recomputes, and the game slot reopens for a fresh draw.",
        () => discard(round),
        { confirmLabel: "Void round", destructive: true },
      ),
  };
}

export type BattleActions = ReturnType<typeof useBattleActions>;
