/*
 * Draws one pair of the cabinet: picture, name, a line of details and, at the end, its state or a
 * button to wear it. The row keeps no state and hands the shoe back through the callbacks in
 * `own`. Without `own` it has no buttons.
 */
import { StyleSheet, View } from "react-native";
import type { CabinetShoe } from "@/api/records/shoes";
import { ShoePicture } from "@/kit/shoes/ShoePicture";
import { fmtNum } from "@/lib/figures";
import { Button } from "@/ui/Button";
import { IconButton } from "@/ui/IconButton";
import { rowWords } from "@/ui/ItemRow";
import { Pill } from "@/ui/Pill";
import { Column, listRow, Row } from "@/ui/Row";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { shoeName } from "./cabinet";

type CabinetRowProps = {
  shoe: CabinetShoe;
  /** What its owner can do with it. */
  own?: { wear: (shoe: CabinetShoe) => void; openActions: (shoe: CabinetShoe) => void };
};

export function CabinetRow({ shoe, own }: CabinetRowProps) {
  const name = shoeName(shoe);
  // A missing colourway drops out together with its separator, leaving for example "3 songs".
  const line = [shoe.colorway, `${fmtNum(shoe.songs_logged)} songs`].filter(Boolean).join(" · ");
  // Being worn is asked first, so it wins over a retirement date. The empty string stands for a
  // pair that is neither, and that is the one case in which the owner gets the WEAR button.
  const state = shoe.is_current ? "Wearing" : shoe.retired_at ? "Retired" : "";
  // The words are spoken as one label, such as "Grandma House slippers, 3 songs, Wearing". The
  // visible state is hidden from screen readers because that label already contains it.
  return (
    <Row gap="s" style={listRow}>
      <Row fill wrap gap="s">
        <Row
          gap="m"
          style={styles.shoe}
          {...spoken([name, line, state].filter(Boolean).join(", "))}
        >
          <ShoePicture image={shoe.image_data} contentFit="cover" style={styles.picture} />
          <Column fill>
            <Txt kind="label" numberOfLines={1}>
              {name}
            </Txt>
            <Txt kind="small" color="textMuted" numberOfLines={2}>
              {line}
            </Txt>
          </Column>
        </Row>
        {state ? (
          <View style={styles.end} aria-hidden>
            {shoe.is_current ? (
              <Pill color="emerald">● WEARING</Pill>
            ) : (
              <Txt kind="small" color="textDim">
                Retired
              </Txt>
            )}
          </View>
        ) : (
          own && (
            <View style={styles.end}>
              <Button
                small
                label="WEAR"
                accessibilityLabel={`Wear ${name}`}
                onPress={() => own.wear(shoe)}
              />
            </View>
          )
        )}
      </Row>
      {own && (
        <IconButton
          icon="ellipsis"
          label={`More actions for ${name}`}
          size={20}
          box={32}
          onPress={() => own.openActions(shoe)}
        />
      )}
    </Row>
  );
}

/**
 * `flexBasis` comes after the spread so that it wins over any basis in `rowWords`. The automatic
 * left margin keeps the end part on the right, also on a line of its own.
 */
const styles = StyleSheet.create({
  // With large letters, what stands at the end goes below.
  shoe: { ...rowWords, flexBasis: 170 },
  picture: { width: 44, height: 44 },
  end: { marginLeft: "auto" },
});
