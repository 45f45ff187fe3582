/*
 * Sets the viewer on the left against the rival on the right, over a background that fades from
 * one side's colour to the other's. Without a rival, the right side is a dashed ring that calls
 * onPickRival when pressed. The card keeps no state.
 */
import { StyleSheet, View } from "react-native";
import { t } from "@/i18n/texts";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import type { Person } from "@/kit/people/userSearch";
import { Card } from "@/ui/Card";
import { thin } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useSideColors } from "./sides";

type VersusCardProps = {
  viewer: Person;
  rival?: Person;
  onPickRival: () => void;
};

/** The two players face to face, each on their own colour. */
export function VersusCard({ viewer, rival, onPickRival }: VersusCardProps) {
  const { a, b } = useSideColors();
  // Stops without positions are spread evenly, here at 0, 33, 67 and 100%. The viewer's colour
  // falls from 0.24 to 0 over the first third, the rival's rises from 0 to 0.24 over the last, and
  // the middle stays plain behind the "VS".
  const ground = [thin(a.avg, 0.24), thin(a.avg, 0), thin(b.avg, 0), thin(b.avg, 0.24)];
  return (
    <Card
      style={{
        backgroundImage: `linear-gradient(100deg, ${ground.join()})`,
        // Else browsers begin it anew below the border.
        backgroundRepeat: "no-repeat",
      }}
    >
      <Row gap="s">
        <Face
          player={viewer}
          name={viewer.username || "You"}
          role={t("common.you")}
          color={a.avg}
        />
        <Txt kind="display" weight="900" color="textMuted" style={styles.versus}>
          VS
        </Txt>
        {rival ? (
          <Face player={rival} name={rival.username || "—"} role={t("rival.rival")} color={b.avg} />
        ) : (
          <Press onPress={onPickRival} label={t("rival.pickRival")} style={styles.side}>
            <View style={[styles.ring, styles.open, { borderColor: b.avg }]}>
              <IconSymbol name="plus" size={26} color={b.avg} />
            </View>
            <Txt kind="label" align="center">
              {t("rival.pickRival")}
            </Txt>
          </Press>
        )}
      </Row>
    </Card>
  );
}

/**
 * The name comes apart from the player because each side has its own fallback, "You" or a dash,
 * while the avatar gets the username as it is.
 */
type FaceProps = { player: Person; name: string; role: string; color: string };

/**
 * faceSize and styles are declared further down. That works because they are read only when a face
 * is rendered, after the whole module has run.
 */
const Face = ({ player, name, role, color }: FaceProps) => (
  <View style={styles.side}>
    <View style={[styles.ring, { borderColor: color }]}>
      <PlayerAvatar username={player.username} image={player.avatar} size={faceSize} />
    </View>
    <Column align="center" style={styles.words}>
      <Txt kind="heading" numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.7}>
        {name}
      </Txt>
      <Txt kind="caption" color="textMuted">
        {role}
      </Txt>
    </Column>
  </View>
);

const faceSize = 56;
/**
 * Borders lie inside the width: 66 less 3 on each side leaves 60, so a gap of 2 remains around the
 * avatar of 56. The dashed ring has the same outer size, which keeps the ring's place when a rival
 * is picked.
 */
const ringSize = faceSize + 10;

/**
 * Equal flex gives both sides the same width and keeps "VS" in the middle. minWidth 0 lets a side
 * become narrower than a long name, which in browsers would otherwise push the row wider.
 */
const styles = StyleSheet.create({
  side: { flex: 1, minWidth: 0, alignItems: "center", gap: space.s },
  ring: {
    width: ringSize,
    height: ringSize,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 3,
    borderRadius: ringSize / 2,
  },
  open: { borderWidth: 2, borderStyle: "dashed" },
  words: { maxWidth: "100%" },
  versus: { fontStyle: "italic" },
});
