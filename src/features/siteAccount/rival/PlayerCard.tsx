import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { PiugameRival } from "@/api/records/siteAccount";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type PlayerCardProps = {
  player: Pick<PiugameRival, "name" | "title" | "game_id_code" | "pumbility">;
  /** When the rival was registered, in the score site's wording. */
  since?: string | null;
  onPress?: () => void;
  disabled?: boolean;
  right?: ReactNode;
};

/** A player as the score site shows them. */
export function PlayerCard({ player, since, onPress, disabled, right }: PlayerCardProps) {
  const styles = useThemedStyles(makeStyles);
  const { name, title, game_id_code, pumbility } = player;
  const content = (
    <>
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
    </>
  );
  return onPress ? (
    <Press dim={0.72} disabled={disabled} onPress={onPress} style={styles.card}>
      {content}
    </Press>
  ) : (
    <View style={styles.card}>{content}</View>
  );
}

/** The site adds a remark in brackets. */
const registrationDay = (at: string) => at.split(" (")[0];

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.m,
      minHeight: touchSize,
      padding: space.m,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.card,
    },
  });
