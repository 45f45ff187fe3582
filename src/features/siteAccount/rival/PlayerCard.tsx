/*
 * Draws a player as a card: title, name with code, and pumbility, plus an optional element at the
 * right. RivalCard puts a remove button there, while RivalSearch makes the whole card pressable.
 * An absent title, code or date leaves no trace, but a missing pumbility shows as a dash; a
 * pumbility of 0 is still shown as 0.
 */
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import type { PiugameRival } from "@/api/records/siteAccount";
import { Card } from "@/ui/Card";
import { Column } from "@/ui/Row";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

type PlayerCardProps = {
  /**
   * Just the fields drawn here, so a search result can be shown without being a full rival.
   */
  player: Pick<PiugameRival, "name" | "title" | "game_id_code" | "pumbility">;
  /** When the rival was registered, in the score site's wording. */
  since?: string | null;
  onPress?: () => void;
  disabled?: boolean;
  right?: ReactNode;
};

/** A player as the score site shows them. */
export function PlayerCard({ player, since, onPress, disabled, right }: PlayerCardProps) {
  const { name, title, game_id_code, pumbility } = player;
  return (
    <Card small disabled={disabled} onPress={onPress} style={styles.card}>
      <Column fill gap="xxs">
        {!!title && (
          <Txt kind="eyebrow" color="accent">
            {title}
          </Txt>
        )}
        <Txt kind="heading">
          {name}
          {!!game_id_code && (
            <Txt kind="small" color="textDim">
              {" "}
              #{game_id_code}
            </Txt>
          )}
        </Txt>
        <Txt kind="small" color="textMuted">
          {pumbility ?? "—"} pumbility{!!since && ` · since ${registrationDay(since)}`}
        </Txt>
      </Column>
      {right}
    </Card>
  );
}

/** The site adds a remark in brackets. */
const registrationDay = (at: string) => at.split(" (")[0];

/**
 * The text column fills the row and pushes the right element to the edge; minHeight keeps a card
 * with little text easy to press.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    minHeight: touchSize,
  },
});
