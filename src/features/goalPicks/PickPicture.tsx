import type { ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { GoalPick } from "@/api/records/goalPicks";
import { displaySongTitle } from "@/i18n/songTitles";
import { ChartBadge } from "@/kit/chart/ChartBadge";
import { resolveJacketSource } from "@/kit/chart/jackets";
import { Picture } from "@/platform/Picture";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { firstLetter, isSingleMode } from "./picks";

type PickPictureProps = {
  pick: GoalPick;
  /** As on the pick's own sheet. */
  large?: boolean;
  /** In the upper right corner. */
  children?: ReactNode;
};

/** The song's picture, with the chart's badge and its name on it. */
export function PickPicture({ pick, large, children }: PickPictureProps) {
  const source = resolveJacketSource(pick.jacket_url);
  const { width, height } = useWindowDimensions();
  // Low in landscape, where the sheet has no room for anything else otherwise.
  const largeShape = width > height ? 5 : 16 / 9;
  return (
    <View style={[styles.frame, { aspectRatio: large ? largeShape : 1.6 }, large && styles.large]}>
      {source ? (
        <Picture source={source} fadeMs={120} contentFit="cover" style={StyleSheet.absoluteFill} />
      ) : (
        <Txt
          aria-hidden
          kind="display"
          color="#5b6b80"
          style={[StyleSheet.absoluteFill, styles.letter]}
        >
          {firstLetter(pick.song_title)}
        </Txt>
      )}
      <View style={[StyleSheet.absoluteFill, styles.shade]} />
      <View style={!large && styles.besideButton}>
        <Txt
          kind={large ? "title" : "label"}
          weight="800"
          color="#ffffff"
          numberOfLines={large ? 2 : 1}
          role={large ? "heading" : undefined}
        >
          {displaySongTitle(pick.song_title)}
        </Txt>
        {!!pick.artist && (
          <Txt kind={large ? "small" : "caption"} color="rgba(255,255,255,0.75)" numberOfLines={1}>
            {pick.artist}
          </Txt>
        )}
      </View>
      <View style={styles.top}>
        <ChartBadge
          withMode
          size={large ? "md" : "sm"}
          mode={isSingleMode(pick.mode) ? "Single" : "Double"}
          level={pick.level}
        />
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    justifyContent: "flex-end",
    padding: space.s,
    backgroundColor: "#101a2c",
    overflow: "hidden",
  },
  /** For the badge above two lines, also where the window is low and no wider than a phone. */
  large: { minHeight: 110 },
  letter: { textAlign: "center", textAlignVertical: "center", paddingTop: "10%" },
  shade: { backgroundImage: "linear-gradient(rgba(0,0,0,0) 40%, rgba(0,0,0,0.85))" },
  /** For the track button of the card. */
  besideButton: { paddingRight: touchSize - space.s },
  top: {
    position: "absolute",
    top: space.s,
    left: space.s,
    right: space.s,
    flexDirection: "row",
    alignItems: "flex-start",
    justifyContent: "space-between",
  },
});
