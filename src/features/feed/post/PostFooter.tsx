import { StyleSheet, View } from "react-native";
import type { SocialPost } from "@/api/records/social";
import { StompPumpIcon } from "@/kit/comments/StompPumpIcon";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useIsPumping, usePumpFeedItem } from "../item/pumps";

type PostFooterProps = { post: SocialPost; onPumpList: () => void; onComment: () => void };

/** The post's pumps and comments, as far as the service counts them. */
export function PostFooter({ post, onPumpList, onComment }: PostFooterProps) {
  const { theme } = useTheme();
  const { pump_count, comment_count, user_pumped } = post;
  const item = { type: "post", id: post.id };
  const pumping = useIsPumping(item);
  const pumpItem = usePumpFeedItem();
  const pump = () => pumpItem(item);
  const pumped = !!user_pumped;
  const ink = pumped ? "accent" : "textMuted";
  return (
    <View style={[styles.row, { borderColor: theme.border }]}>
      {typeof pump_count === "number" && (
        <View style={styles.group}>
          <Press
            label={pumped ? "Remove your pump" : "Zevo this post"}
            selected={pumped}
            disabled={pumping}
            hitSlop={8}
            onPress={pump}
            style={styles.button}
          >
            <StompPumpIcon size={21} filled={pumped} color={theme[ink]} />
          </Press>
          <Press
            label={pump_count > 0 ? "See who pumped this post" : "Zevo this post"}
            disabled={pumping}
            hitSlop={8}
            onPress={pump_count > 0 ? onPumpList : pump}
            style={styles.button}
          >
            <Txt kind="label" weight="700" color={ink} tabular>
              {pump_count}
            </Txt>
          </Press>
        </View>
      )}
      {typeof comment_count === "number" && (
        <Press label="Write a comment" hitSlop={8} onPress={onComment} style={styles.group}>
          <IconSymbol name="bubble.left.and.bubble.right.fill" size={17} color={theme.textMuted} />
          <Txt kind="label" weight="700" color="textMuted" tabular>
            {comment_count}
          </Txt>
        </Press>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    gap: 22,
    minHeight: touchSize,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  group: { flexDirection: "row", alignItems: "center", gap: space.s },
  button: { minHeight: touchSize, minWidth: 20, justifyContent: "center" },
});
