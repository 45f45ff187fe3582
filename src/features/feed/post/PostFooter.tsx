/*
 * Draws the row beneath a post with its pump buttons and its comment count. Pumping goes through
 * shared hooks that take the post as a feed item, while the list of pumpers and the writing of a
 * comment are left to the page through callbacks.
 */
import { StyleSheet, View } from "react-native";
import type { SocialPost } from "@/api/records/social";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { PumpButtons } from "../item/PumpButtons";
import { useIsPumping, usePumpFeedItem } from "../item/pumps";

type PostFooterProps = { post: SocialPost; onPumpList: () => void; onComment: () => void };

/** The post's pumps and comments, each only if the service has counted them. */
export function PostFooter({ post, onPumpList, onComment }: PostFooterProps) {
  const { theme } = useTheme();
  const { pump_count, comment_count } = post;
  // The type comes after the spread, so it wins over a field of that name in the post. The hook
  // that reports a running pump and the one that sends it get the same item.
  const item = { ...post, type: "post" };
  const pump = usePumpFeedItem();
  // Locks the buttons while a pump for this item is under way.
  const pumping = useIsPumping(item);
  // The checks are for a number, not for a truthy value: a count of 0 still shows its button, and
  // only a missing count hides it.
  return (
    <View style={[styles.row, { borderColor: theme.border }]}>
      {typeof pump_count === "number" && (
        <PumpButtons
          item={item}
          noun="this post"
          locked={pumping}
          onPump={() => pump(item)}
          onPumpList={onPumpList}
        />
      )}
      {typeof comment_count === "number" && (
        <Press label="Write a comment" hitSlop={8} onPress={onComment} style={styles.comments}>
          <IconSymbol name="bubble.left.and.bubble.right.fill" size={17} color="textMuted" />
          <Txt kind="small" weight="700" color="textMuted" tabular>
            {comment_count}
          </Txt>
        </Press>
      )}
    </View>
  );
}

/**
 * The minimum height keeps the row and its two borders in place even when neither count is there.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    gap: space.xl,
    minHeight: touchSize,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  comments: { flexDirection: "row", alignItems: "center", gap: space.s },
});
