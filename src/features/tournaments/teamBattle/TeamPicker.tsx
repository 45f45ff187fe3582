/*
 * Lets a captain or operator choose who plays for one side, then confirm the choice. A solo choice
 * goes straight to onSelect. In a co-op round the first player is held locally, and onSelect is
 * called once there are two. The marked rows otherwise come from the selection passed in, and once
 * that is locked only a notice remains.
 */
import { useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import type { Id } from "@/api/address";
import type { TeamBattleMember, TeamBattleSelection } from "@/api/records/teamBattle";
import { plural } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { nameOf, starredName } from "./battle";
import { advanceCoopPair } from "./coopPair";
import { PlayerPortrait } from "./PlayerPortrait";
import { inkOfSide, inkUpon, type Side } from "./sides";

type TeamPickerProps = {
  side: Side;
  selection?: TeamBattleSelection;
  busy: boolean;
  /** Two players enter together. */
  coop: boolean;
  /**
   * The partner is given only in a co-op round, where both ids arrive in one call.
   */
  onSelect: (playerId: Id, partnerId?: Id) => void;
  onLock: () => void;
};

/**
 * Gives an empty string for a missing player or name, which lets the caller put in a word of its
 * own.
 */
const capitals = (player: TeamBattleMember | null | undefined) =>
  (player?.name ?? "").toUpperCase();

/** What is left to choose, or who is to be confirmed. */
function lockLabel(selection: TeamBattleSelection | undefined, coop: boolean, chosen: number) {
  const { player, partner } = selection ?? {};
  if (!coop) return player ? `CONFIRM ${capitals(player) || "PLAYER"}` : "CHOOSE A PLAYER";
  // With one of two chosen, one is missing and the label asks for a single CO-OP PLAYER. With both
  // chosen, it names the pair.
  const missing = 2 - chosen;
  return missing > 0
    ? `CHOOSE ${plural(missing, "CO-OP PLAYER", "CO-OP PLAYERS")}`
    : `CONFIRM ${capitals(player)} + ${capitals(partner)}`;
}

/** Fields a team's players. Each choice is sent at once, and can be changed until it is confirmed. */
export function TeamPicker({ side, selection, busy, coop, onSelect, onLock }: TeamPickerProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  /** The first of a pair, until there is a second one. */
  const [pending, setPending] = useState<string[]>([]);
  const ink = inkOfSide(theme, side, side.color);

  // This return has to stay below the hooks, which must run in the same order on each render,
  // locked or not.
  if (selection?.locked) {
    return (
      <Card style={[styles.panel, { borderColor: side.color }]}>
        <Txt kind="heading" weight="900" color={ink}>
          PICK CONFIRMED
        </Txt>
        <Txt kind="small" color="textMuted">
          Opponent remains sealed until their confirmation arrives.
        </Txt>
      </Card>
    );
  }

  const { player, partner } = selection ?? {};
  // Ids become strings here because the pending ones are strings too, and the rows are matched
  // with includes. Empty places are dropped, so the length is the number of players really
  // fielded.
  const fielded = (coop ? [player, partner] : [player]).flatMap((each) =>
    each ? String(each.id) : [],
  );
  // The local first player counts only while the selection holds nobody. As soon as it names a
  // player, it takes precedence over anything pending.
  const chosen = coop && fielded.length === 0 ? pending : fielded;
  const choose = (id: Id) => {
    if (!coop) return onSelect(id);
    // With nobody chosen, a tap on 7 is only remembered. A tap on 9 then submits 7 and 9, while a
    // second tap on 7 takes it back. From a full pair of 7 and 9, a tap on 4 submits 9 and 4.
    const { selectedIds, pairToSubmit } = advanceCoopPair(chosen, id);
    // Emptied when a pair goes out, so that an old first player can't turn up again in a later
    // round with no selection.
    setPending(pairToSubmit ? [] : selectedIds);
    if (pairToSubmit) onSelect(...pairToSubmit);
  };
  // Someone who has already been used can't play another solo round, but the co-op round is open
  // to the whole team.
  const candidates = side.team.members.filter(({ used }) => coop || !used);
  // A co-op pair needs both players, so a single pending one isn't enough to confirm.
  const canLock = coop ? chosen.length === 2 : !!player;
  // Follows the player and not canLock, just as the button's background does, so the text always
  // suits the ground it stands on.
  const lockInk = player ? inkUpon(side.color) : theme.textMuted;
  const label = lockLabel(selection, coop, chosen.length);
  return (
    <Card style={styles.panel}>
      <Txt kind="eyebrow" color={ink}>
        FIELD FOR {side.code}
      </Txt>
      <Column gap="xs">
        {candidates.map((member) => {
          const isChosen = chosen.includes(String(member.id));
          // Rows are disabled while busy, which keeps a quick second tap from sending another
          // choice. The role tells a screen reader whether one player or several can be marked.
          return (
            <Press
              key={member.id}
              role={coop ? "checkbox" : "radio"}
              label={`Field ${nameOf(member)} for ${side.name}`}
              checked={isChosen}
              disabled={busy}
              onPress={() => choose(member.id)}
              style={[
                styles.row,
                isChosen && { borderColor: side.color, backgroundColor: side.tint },
              ]}
            >
              <PlayerPortrait player={member} size={38} />
              <Txt kind="label" numberOfLines={2} style={styles.name}>
                {starredName(member)}
              </Txt>
              <View
                style={[
                  styles.dot,
                  isChosen && { borderColor: side.color, backgroundColor: side.color },
                ]}
              />
            </Press>
          );
        })}
      </Column>
      <Press
        label={label}
        busy={busy}
        disabled={!canLock}
        onPress={onLock}
        style={[
          styles.lock,
          player && { backgroundColor: side.color },
          (busy || !canLock) && styles.off,
        ]}
      >
        {busy ? (
          <ActivityIndicator size="small" color={lockInk} />
        ) : (
          <Txt kind="label" weight="900" color={lockInk} align="center" numberOfLines={2}>
            {label}
          </Txt>
        )}
      </Press>
    </Card>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    panel: {
      gap: space.s,
    },
    row: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.m,
      minHeight: 52,
      paddingHorizontal: space.m,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
    },
    name: { flex: 1 },
    dot: {
      width: 18,
      height: 18,
      borderRadius: radius.full,
      borderWidth: 2,
      borderColor: theme.borderStrong,
    },
    lock: {
      minHeight: touchSize + space.xs,
      alignItems: "center",
      justifyContent: "center",
      padding: space.s,
      borderRadius: radius.m,
      backgroundColor: theme.surfaceMuted,
    },
    off: { opacity: 0.6 },
  });
