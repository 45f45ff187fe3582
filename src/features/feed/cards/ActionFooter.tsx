/*
 * Draws the row of buttons at the bottom of a feed card: pumps, comments, sending to a chat,
 * sharing elsewhere and a menu. It decides nothing about what a press does: the callbacks come in
 * through the props and are called with the item. The menu is the exception, as its target is
 * built here from the item and the hook for deleting it.
 */
import { StyleSheet, View } from "react-native";
import type { FeedItem } from "@/api/records/social";
import { t } from "@/i18n/texts";
import { ContentMenuButton } from "@/kit/moderation/ContentMenuButton";
import { feedItemTarget } from "@/kit/moderation/reportTarget";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { PumpButtons } from "../item/PumpButtons";
import { useDeleteFeedPost } from "../item/postDeletion";
import type { FooterActions } from "./cardActions";
import { SpringPress } from "./SpringPress";

/**
 * Cards can spread their own props into the footer as long as these contain the item and the
 * actions.
 */
type ActionFooterProps = FooterActions & { item: FeedItem };

export function ActionFooter(props: ActionFooterProps) {
  const { item, onPump, onPumpList, onComments, onShare, onOsShare } = props;
  const { theme } = useTheme();
  // A missing count is shown and read out as 0.
  const comments = item.comment_count ?? 0;
  // useDeleteFeedPost is a hook even though it stands among the props of the menu, so this part
  // must not become conditional.
  return (
    <View style={[styles.row, { borderTopColor: theme.border }]}>
      <PumpButtons item={item} onPump={() => onPump(item)} onPumpList={() => onPumpList(item)} />
      <FooterButton
        icon="bubble.left.and.bubble.right.fill"
        label={`Comments, ${comments}`}
        count={comments}
        onPress={() => onComments(item)}
      />
      <FooterButton
        icon="paperplane.fill"
        label={t("feed.sendToChat")}
        onPress={() => onShare(item)}
      />
      <FooterButton
        icon="square.and.arrow.up"
        label={t("feed.shareElsewhere")}
        onPress={() => onOsShare(item)}
      />
      <ContentMenuButton
        target={feedItemTarget(item, useDeleteFeedPost(item))}
        size={17}
        accessibilityLabel="More options for this post"
        style={styles.menu}
      />
    </View>
  );
}

/**
 * Without a count the button shows its icon alone; a count of 0 is still shown.
 */
type FooterButtonProps = { icon: IconName; label: string; count?: number; onPress: () => void };

function FooterButton({ icon, label, count, onPress }: FooterButtonProps) {
  return (
    <SpringPress accessibilityLabel={label} hitSlop={6} onPress={onPress} style={styles.button}>
      <IconSymbol name={icon} size={17} color="textMuted" />
      {count !== undefined && (
        <Txt kind="small" weight="700" color="textMuted" tabular>
          {count}
        </Txt>
      )}
    </SpringPress>
  );
}

/**
 * "as const" keeps "center" a literal type. As a plain string it would not fit the style types
 * when spread below.
 */
const centred = { alignItems: "center", justifyContent: "center", minHeight: touchSize } as const;

/**
 * The automatic margin pushes the menu to the right edge, away from the other buttons.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.xs,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  button: { ...centred, minWidth: touchSize },
  menu: { ...centred, minWidth: touchSize, marginLeft: "auto" },
});
