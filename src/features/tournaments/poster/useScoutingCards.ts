import { useQueries } from "@tanstack/react-query";
import type { TournamentPlayer } from "@/api/records/tournaments";
import { scoutingCardQuery } from "@/kit/scouting/queries";
import { useIsInFront } from "@/ui/InFront";

const most = 24;

const accountOf = ({ user_id }: TournamentPlayer) => String(user_id ?? "");

/** Finds a player's scouting card. Only the first players are asked for, and guests have none. */
export function useScoutingCards(players: readonly TournamentPlayer[]) {
  const accounts = [...new Set(players.map(accountOf).filter(Boolean))].slice(0, most);
  const cards = useQueries({
    queries: accounts.map((account) => scoutingCardQuery(account)),
    subscribed: useIsInFront(),
  });
  return (player: TournamentPlayer) => cards[accounts.indexOf(accountOf(player))]?.data;
}
