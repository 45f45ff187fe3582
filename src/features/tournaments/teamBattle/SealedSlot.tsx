/*
 * Draws one team's pick for a round as a tinted card. The selection decides the body: with a
 * player it shows portrait, name and skill title, without one a seal. The lock colours the frame,
 * and the reveal changes the badge and brings in the partner's name. It keeps no state, so each
 * change arrives through the props.
 */
import { StyleSheet, View } from "react-native";
import type { TeamBattleSelection } from "@/api/records/teamBattle";
import { StepPanel } from "@/kit/cards/StepPanel";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { PlayerPortrait } from "./PlayerPortrait";
import { inkOfSide, nearBlack, type Side } from "./sides";

type SealedSlotProps = { side: Side; selection?: TeamBattleSelection; revealed: boolean };

const dim = "#26332D";

/**
 * The order of the checks matters. A revealed pick that is also locked reads REVEALED, and a
 * locked one without a known player reads LOCKED, not WAITING.
 */
function badgeOf({ selection, revealed }: SealedSlotProps) {
  if (revealed) return selection?.partner ? "PAIR REVEALED" : "REVEALED";
  if (selection?.locked) return "LOCKED";
  return selection?.player ? "SELECTED" : "WAITING";
}

/** A team's pick: a seal for whoever may not know it yet. */
export function SealedSlot(props: SealedSlotProps) {
  const { side, selection, revealed } = props;
  const { theme } = useTheme();
  // The empty object stands in for a missing selection, which then gives the dim frame, the muted
  // badge and the seal.
  const { player, partner, locked } = selection ?? {};
  const ink = inkOfSide(theme, side, side.color);
  // Card, badge and seal share this edge, so all three change colour together once the pick is
  // locked.
  const edge = { borderColor: locked ? side.color : dim };
  return (
    <View
      style={[
        styles.slot,
        edge,
        { backgroundImage: `linear-gradient(165deg, ${side.tint}, ${nearBlack})` },
      ]}
    >
      <View style={[styles.badge, edge]}>
        <Txt kind="caption" weight="800" color={locked ? ink : "textMuted"} numberOfLines={1}>
          {badgeOf(props)}
        </Txt>
      </View>
      {player ? (
        <>
          <PlayerPortrait player={player} size={58} />
          <Txt kind="heading" align="center" numberOfLines={2}>
            {player.name}
          </Txt>
          <Txt kind="caption" color="textMuted" align="center" numberOfLines={1}>
            {player.skill_title || side.name}
          </Txt>
        </>
      ) : (
        <View style={[styles.seal, edge]}>
          <StepPanel size={32} color={locked ? side.color : "#5B6A62"} />
        </View>
      )}
      {revealed && partner && (
        <Txt kind="label" color={ink} align="center" numberOfLines={2}>
          + {partner.name}
        </Txt>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  slot: {
    flex: 1,
    minHeight: 168,
    alignItems: "center",
    justifyContent: "center",
    gap: space.xs,
    paddingHorizontal: space.s,
    paddingBottom: space.m,
    // Room for the badge.
    paddingTop: 38,
    borderRadius: radius.l,
    borderWidth: 1,
  },
  badge: {
    position: "absolute",
    top: space.s,
    right: space.s,
    maxWidth: "90%",
    paddingHorizontal: space.s,
    paddingVertical: space.xxs,
    borderRadius: radius.full,
    borderWidth: 1,
  },
  seal: {
    width: 72,
    height: 72,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.full,
    borderWidth: 1,
  },
});
