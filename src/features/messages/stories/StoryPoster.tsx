import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Picture, type PictureProps } from "@/platform/Picture";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { StoryHeadline, type StoryHeadlineProps } from "./StoryHeadline";

type StoryPosterProps = StoryHeadlineProps & {
  picture?: PictureProps["source"];
  /** On the picture. */
  badge?: ReactNode;
  /** Below the picture. */
  children?: ReactNode;
};

/** One thing with its picture, which gets smaller where there is little room: nobody scrolls within a few seconds. */
export const StoryPoster = ({ picture, badge, children, ...headline }: StoryPosterProps) => (
  <Column gap="l" style={styles.poster}>
    <StoryHeadline {...headline} />
    {picture && (
      <View style={styles.frame}>
        <Picture source={picture} style={styles.picture} />
        <View style={styles.badge}>{badge}</View>
      </View>
    )}
    {children}
  </Column>
);

const styles = StyleSheet.create({
  poster: { flexShrink: 1 },
  frame: { height: 220, flexShrink: 1, borderRadius: radius.l, overflow: "hidden" },
  picture: { width: "100%", height: "100%" },
  badge: { position: "absolute", right: space.m, bottom: space.m },
});
