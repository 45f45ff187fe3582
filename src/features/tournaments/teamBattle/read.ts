/*
 * Turns the service's answer into a battle state whose lists and main records can be used without
 * checks. Small readers for members, teams, sets and rounds are combined into one for the whole
 * state, and readTeamBattle lays defaults under the answer before it runs.
 */
import type {
  TeamBattleMember,
  TeamBattleRound,
  TeamBattleSelection,
  TeamBattleSet,
  TeamBattleState,
  TeamBattleTeam,
} from "@/api/records/teamBattle";
import type { DealtChart } from "@/api/records/tournaments";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom } from "@/lib/records";

/**
 * Names no fields of its own; used where just the record itself matters.
 */
const plain = recordReader({});

const readMember = recordReader<TeamBattleMember>({ name: text, avatar: text, skill_title: text });
const readTeam = recordReader<TeamBattleTeam>({
  team_key: text,
  name: text,
  color: text,
  members: listOf(readMember),
});
const readSet = recordReader<TeamBattleSet>({
  wins: recordOf(plain),
  // Anything but an array becomes an empty list, as the search for the next game maps over it.
  game_round_ids: (ids) => (Array.isArray(ids) ? ids : []),
});
const readRound = recordReader<TeamBattleRound>({
  chart: recordOf(recordReader<DealtChart>({ title: text, artist: text, mode: text })),
  selections: listOf(
    recordReader<TeamBattleSelection>({
      player: recordOf(readMember),
      partner: recordOf(readMember),
    }),
  ),
});
/** For records that the page can't do without. */
const always =
  <T extends object>(read: (record: T) => T) =>
  (value: unknown) =>
    recordOf(read)(value) ?? {};

/**
 * In the lists, Object.assign puts the empty default first, so it fills a key that is absent,
 * while a key that the record has wins over it.
 */
const readState = recordReader<TeamBattleState>({
  tournament: always(plain),
  rules: always(recordReader({ draw: recordOf(plain) })),
  teams: listOf((team: TeamBattleTeam) => readTeam(Object.assign({ members: [] }, team))),
  sets: listOf((set: TeamBattleSet) => readSet(Object.assign({ game_round_ids: [] }, set))),
  rounds: listOf((round: TeamBattleRound) => readRound(Object.assign({ selections: [] }, round))),
  viewer: always(plain),
});

/** Makes an answer safe to show. A list that isn't there is empty. */
export const readTeamBattle = (answer: TeamBattleState) =>
  readState(
    Object.assign(
      { tournament: {}, rules: {}, teams: [], sets: [], rounds: [], viewer: {} },
      recordFrom(answer),
    ),
  );
