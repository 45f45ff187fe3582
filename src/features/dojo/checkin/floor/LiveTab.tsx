/*
 * Shows a venue's floor: a card with the number of players, then the cabinets, each with its
 * players listed below. One query brings the players of the whole venue, and `playersAt` divides
 * them among the cabinets that `floorOrder` has sorted. A floor that hasn't been read is kept
 * apart from an empty one in the card, on the cabinets and in their labels. Pressing a cabinet
 * only reports it through `onPickMachine`; nothing is sent from here.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { StyleSheet } from "react-native";
import { type Id, isSameId } from "@/api/address";
import type { Checkin, Venue, VenueMachine } from "@/api/records/venue";
import { t } from "@/i18n/texts";
import { plural } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { Dot } from "@/ui/Dot";
import { InTurn } from "@/ui/InTurn";
import { Press } from "@/ui/Press";
import { RefreshFailure } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { floorOrder, playersAt } from "./floor";
import { MachineCabinet } from "./MachineCabinet";
import { PlayerLine } from "./PlayerLine";

type LiveTabProps = {
  venue: Venue;
  /**
   * Without data, "Loading…" shows only until the first failure. `errorUpdateCount` then keeps it
   * away, also while another attempt is running.
   */
  players: UseQueryResult<Checkin[]>;
  /**
   * A player with this id gets no removal mark, and neither does one without a `user_id`, for whom
   * no check-out could be addressed.
   */
  viewerUserId: Id | undefined;
  /**
   * Administrators can pick even the cabinet they are on, because they may want to check somebody
   * else in there.
   */
  isAdmin: boolean;
  /** The viewer isn't here yet. */
  invites: boolean;
  /** The viewer's own cabinet. */
  myMachineId: Id | undefined;
  onPickMachine: (machine: VenueMachine) => void;
};

/** Who is playing on which cabinet right now. */
export function LiveTab(props: LiveTabProps) {
  const { venue, players, viewerUserId, isAdmin, invites, myMachineId, onPickMachine } = props;
  return (
    <Column gap="m">
      <Card small>
        <Row gap="s">
          <Dot color="green" />
          <Column fill>
            <Txt kind="heading" role="heading">
              {venue.name || "London Corvane"}
            </Txt>
            {players.data ? (
              <Txt kind="small" color="textMuted" tabular>
                {plural(players.data.length, "player")} here
              </Txt>
            ) : (
              players.isLoading &&
              !players.errorUpdateCount && (
                <Txt kind="small" color="textMuted">
                  Loading…
                </Txt>
              )
            )}
          </Column>
        </Row>
        <RefreshFailure query={players} errorText="Could not load who is here." plainError />
      </Card>
      {invites && (
        <Txt kind="small" color="textMuted" align="center">
          {t("checkin.tapMachine")}
        </Txt>
      )}
      <Row wrap gap="m" align="flex-start" justify="center">
        {floorOrder(venue.machines).map((machine) => {
          // Undefined while the floor is unknown, and an empty array when nobody is on this
          // cabinet. Merging the two would announce cabinets as free before anything was read.
          const here = players.data && playersAt(players.data, machine.id);
          const mine = isSameId(machine.id, myMachineId);
          const isSettled = mine && !isAdmin;
          // Serves two nested presses. The outer one catches touches anywhere in the cell but is
          // no accessibility element itself, so the cabinet and the player lines stay reachable
          // one by one. The inner one carries the label and the hint.
          const pick = () => onPickMachine(machine);
          return (
            <Press
              key={machine.id}
              role="none"
              accessible={false}
              disabled={isSettled}
              dim={0.85}
              onPress={pick}
              style={styles.cell}
            >
              <Press
                dim={1}
                label={cabinetInWords(machine, here, mine)}
                hint={mine ? undefined : "Checks in here"}
                disabled={isSettled}
                onPress={pick}
              >
                <MachineCabinet
                  name={machine.name}
                  players={here ?? []}
                  mine={mine}
                  idleLabel={here ? undefined : "· · ·"}
                />
              </Press>
              <InTurn>
                {here?.map((player) => (
                  <PlayerLine
                    key={player.user_id}
                    player={player}
                    removeFrom={
                      isAdmin && player.user_id && !isSameId(player.user_id, viewerUserId)
                        ? { venueSlug: venue.slug, machine }
                        : undefined
                    }
                  />
                ))}
              </InTurn>
            </Press>
          );
        })}
      </Row>
    </Column>
  );
}

/**
 * The order of the checks matters: the viewer's own cabinet comes first, then a floor that is
 * still unknown. "Corvane LX 1" is thus read as "Corvane LX 1, you’re here", as the bare name,
 * with ", 2 players" or with ", free".
 */
function cabinetInWords({ name }: VenueMachine, players: Checkin[] | undefined, mine: boolean) {
  if (mine) return `${name}, you’re here`;
  if (!players) return name;
  return `${name}, ${players.length ? plural(players.length, "player") : "free"}`;
}

/**
 * Three cells of 40% don't fit side by side, so a narrow screen gets two in a row, which grow to
 * fill it. On a wide one the limit of 220 makes room for more.
 */
const styles = StyleSheet.create({
  cell: { flexGrow: 1, flexBasis: "40%", maxWidth: 220, gap: space.s },
});
