/*
 * Shows a player's name and stay and, where `removeFrom` is given, a mark that checks them out.
 * The mark is a component of its own, so the hook for checking out runs only for lines that have
 * one.
 */
import type { Checkin, VenueMachine } from "@/api/records/venue";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { Age } from "@/ui/Age";
import { confirmAction } from "@/ui/dialogs";
import { IconButton } from "@/ui/IconButton";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useCheckOutPlayer } from "../queries";
import { fmtClock, fmtDuration } from "./floor";

type PlayerLineProps = {
  player: Checkin;
  /** Where an administrator can check this player out. */
  removeFrom?: { venueSlug: string; machine: VenueMachine };
};

/**
 * `Age` calls this with the visit's start and the current time. A visit that began 59 minutes ago
 * gives its clock time, a dot and "59m".
 */
const stay = (time: string | null | undefined, now: number) =>
  `${fmtClock(time)} · ${fmtDuration(time, now)}`;

/** A player below their cabinet, and for how long they have been there. */
export const PlayerLine = ({ player, removeFrom }: PlayerLineProps) => (
  <Row gap="s">
    <PlayerAvatar username={player.username} image={player.avatar} size={16} />
    <Column fill accessible>
      <Txt kind="small" weight="600" numberOfLines={1}>
        {player.username}
      </Txt>
      <Age of={player.checked_in_at} by={stay} />
    </Column>
    {removeFrom && <RemoveMark player={player} {...removeFrom} />}
  </Row>
);

type RemoveMarkProps = { player: Checkin } & NonNullable<PlayerLineProps["removeFrom"]>;

function RemoveMark({ player, venueSlug, machine }: RemoveMarkProps) {
  const { theme } = useTheme();
  const { username = "" } = player;
  // `LiveTab` passes `removeFrom` only for a player with a `user_id`, so the fallback just
  // satisfies the type there.
  const { write, isPending } = useCheckOutPlayer(venueSlug, player.user_id ?? "");
  // Sends nothing yet. The check-out starts when the question is confirmed, and `isPending` then
  // shows the button as busy.
  const ask = () =>
    confirmAction(
      `Check ${username} out?`,
      "This frees the machine on the floor. They can check back in whenever they like.",
      () => write(),
      { confirmLabel: "Check out", destructive: true },
    );
  return (
    <IconButton
      icon="xmark"
      label={`Check ${username} out of ${machine.name}`}
      size={10}
      box={24}
      color="danger"
      busy={isPending}
      onPress={ask}
      style={{ backgroundColor: theme.dangerBg }}
    />
  );
}
