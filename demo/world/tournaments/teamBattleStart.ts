import type { TournamentConfig } from "@/api/records/tournaments";
import { createRandom } from "../random.ts";
import { day, serverTime } from "../time.ts";
import type { World } from "../world.ts";
import type { TournamentList } from "./list.ts";
import {
  activeRound,
  type Battle,
  battleOf,
  drawRound,
  field,
  isCloser,
  lock,
  membersOf,
  type Round,
  record,
  type Team,
  usedIn,
  voidRound,
} from "./teamBattle.ts";

/** Team battles in every state. */
export function createTeamBattles(world: World, { all, add, enter }: TournamentList) {
  const dealer = { songs: world.songs, random: createRandom("team battles") };
  const { random } = dealer;

  /** The roster takes sides by turns, its first two as captains. */
  const placeAll = ({ tournament, teams }: Battle) => {
    for (const [place, entry] of tournament.entries.entries()) {
      const team = teams[place % 2] as Team;
      team.members.push(entry);
      team.captain ??= entry;
    }
  };

  const pick = (battle: Battle, round: Round, team: Team) => {
    const used = usedIn(battle, team);
    const isPair = isCloser(battle, round);
    const free = membersOf(battle, team).filter((member) => isPair || !used.has(member));
    field(round, team, random.sample(free, isPair ? 2 : 1));
  };

  const begin = (battle: Battle) => {
    drawRound(dealer, battle);
    return activeRound(battle) as Round;
  };

  const reveal = (battle: Battle) => {
    const round = begin(battle);
    for (const team of battle.teams) {
      pick(battle, round, team);
      lock(battle, round, team);
    }
    return round;
  };

  /** Plays a game for each letter: won by the left, by the right, or drawn. Blanks stand between the sets. */
  const play = (battle: Battle, games: string) => {
    const [left, right] = battle.teams;
    for (const game of games.replaceAll(" ", "")) {
      const round = reveal(battle);
      const high = random.int(950_000, 990_000);
      const low = game === "=" ? high : high - random.int(400, 30_000);
      record(battle, round, game === "l" ? left : game === "r" ? right : null, {
        [left.id]: game === "r" ? low : high,
        [right.id]: game === "l" ? low : high,
      });
    }
  };

  const found = (id: number, name: string, inDays: number, config: TournamentConfig = {}) => {
    const tournament = add({
      id,
      name,
      avatar: `/pictures/jacket/${encodeURIComponent(name)}.svg`,
      date: serverTime(world.start + inDays * day).slice(0, 10),
      location: "The dojo",
      isArchived: inDays < -60,
      config: { engine: "team_battle", team_size: 4, set_count: 5, ...config },
    });
    for (const account of world.players.slice(0, 8)) enter(tournament, account);
    return battleOf(tournament);
  };
  const foundWithTeams = (...facts: Parameters<typeof found>) => {
    const battle = found(...facts);
    placeAll(battle);
    return battle;
  };

  const sealed = all.find(({ id }) => id === 10);
  if (sealed) placeAll(battleOf(sealed));

  found(21, "Eight names and no sides", 12);

  const picking = foundWithTeams(22, "Left against right", -1);
  play(picking, "lrlrl rr");
  const [harbour, hill] = picking.teams;
  const round = begin(picking);
  for (const team of [harbour, hill]) pick(picking, round, team);
  lock(picking, round, hill);

  const closing = foundWithTeams(23, "Four friends a side", -338);
  play(closing, "lrrl");
  pick(closing, begin(closing), closing.teams[0]);

  const revealed = foundWithTeams(24, "The rematch", -345);
  play(revealed, "l=r");
  reveal(revealed);

  const redrawn = foundWithTeams(25, "Old cabinet, new cabinet", -352);
  play(redrawn, "llrrl r");
  voidRound(redrawn, begin(redrawn));

  play(foundWithTeams(26, "Nobody goes home early", -359), "lrlrl lr=rl");

  play(foundWithTeams(27, "Spring sides", -45), "llrrl rrllr llrlr rlrrr lrlrl");
  play(foundWithTeams(28, "Honours even", -59, { set_count: 4 }), "llrrl rrllr l=rrll rlrrr");
}
