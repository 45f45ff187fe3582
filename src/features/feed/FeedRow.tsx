import { memo } from "react";
import { StyleSheet } from "react-native";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { RestingRow } from "@/ui/drawAhead";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { space } from "@/ui/scale";
import { ClearCard } from "./cards/ClearCard";
import type { CardProps } from "./cards/cardActions";
import { PostCard } from "./cards/PostCard";
import { UpscoreCard } from "./cards/UpscoreCard";
import { WeeklyChallengeCard } from "./cards/WeeklyChallengeCard";
import { itemKey } from "./item/feedItem";

const PostCardWrap = (props: CardProps) => (
  <PostCard {...props} onPress={() => openPath(links.post(props.item.id))} />
);

const cards = new Map([
  ["post", PostCardWrap],
  ["upscore", UpscoreCard],
  ["clear", ClearCard],
  ["weekly_challenge", WeeklyChallengeCard],
]);

/** One item of the feed. Memoised, so that a pump re-renders only its own row. */
export const FeedRow = memo(function FeedRow(props: CardProps) {
  const Card = cards.get(props.item.type);
  return (
    Card && (
      // The list reuses rows for other items, which must not inherit a failure or an expanded batch.
      <QuietBoundary key={itemKey(props.item)}>
        <RestingRow style={styles.row}>
          <Card {...props} />
        </RestingRow>
      </QuietBoundary>
    )
  );
});

const styles = StyleSheet.create({ row: { paddingBottom: space.m } });
