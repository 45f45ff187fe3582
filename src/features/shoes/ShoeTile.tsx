/*
 * Shows one shoe model as a card with its picture, its rank in a corner, and its make, name and
 * counts below. It is memoised and hands the model's id to `onPress`, so one handler can serve a
 * whole list without a closure per tile.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { Id } from "@/api/address";
import type { ShoeModelStat } from "@/api/records/shoes";
import { ShoePicture } from "@/kit/shoes/ShoePicture";
import { Card } from "@/ui/Card";
import { inks } from "@/ui/colors";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import type { Given } from "@/ui/themes";
import { colorCount, playerCount } from "./figures";

const medals: readonly Given[] = [inks.amber, "#e5e7eb", "#fb923c"];

type ShoeTileProps = {
  shoe: ShoeModelStat;
  /** Counted from 1. */
  rank: number;
  /**
   * Has to stay the same function between renders, or `memo` saves nothing.
   */
  onPress: (id: Id) => void;
};

/** One of the most popular models. */
export const ShoeTile = memo(function ShoeTile({ shoe, rank, onPress }: ShoeTileProps) {
  // Ranks count from 1 and the array from 0: rank 3 reads `medals[2]`, while rank 4 finds nothing
  // and gets the faint white.
  const color = medals[rank - 1] ?? "rgba(255,255,255,0.35)";
  // A missing count becomes NaN, which isn't above 0, so the colours are left out. A count that
  // comes as text, such as "3", works too.
  const hasColors = Number(shoe.colorway_count) > 0;
  return (
    <Card padded={false} onPress={() => onPress(shoe.id)} style={styles.tile}>
      <ShoePicture image={shoe.image_data} style={styles.picture} />
      <View style={[styles.rank, { borderColor: color }]}>
        <Txt kind="caption" weight="800" color={color} tabular>
          #{rank}
        </Txt>
      </View>
      <View style={styles.words}>
        <Txt kind="eyebrow" color="textDim" numberOfLines={1}>
          {shoe.make?.toUpperCase() || "—"}
        </Txt>
        <Txt kind="label" numberOfLines={1}>
          {shoe.model}
        </Txt>
        <Txt kind="caption" color="textMuted" numberOfLines={2}>
          {playerCount(shoe)}
          {hasColors && ` · ${colorCount(shoe)}`}
        </Txt>
      </View>
    </Card>
  );
});

/**
 * `minWidth: 0` keeps a long name from widening its tile at the cost of its neighbour.
 */
const styles = StyleSheet.create({
  tile: {
    flex: 1,
    minWidth: 0,
  },
  picture: { width: "100%", height: 124, borderRadius: 0 },
  rank: {
    position: "absolute",
    top: space.s,
    left: space.s,
    paddingHorizontal: space.s,
    paddingVertical: space.xxs,
    borderRadius: radius.full,
    borderWidth: 1,
    // The rank colours need a dark background, and the pictures are bright.
    backgroundColor: "#141b18",
  },
  words: { padding: space.m, gap: space.xxs },
});
