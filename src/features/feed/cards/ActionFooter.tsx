import { StyleSheet, View } from "react-native";
import type { FeedItem } from "@/api/records/social";
import { t } from "@/i18n/texts";
import { StompPumpIcon } from "@/kit/comments/StompPumpIcon";
import { ContentMenuButton } from "@/kit/moderation/ContentMenuButton";
import { feedItemTarget } from "@/kit/moderation/reportTarget";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useDeleteFeedPost } from "../item/postDeletion";
import { useIsPumping } from "../item/pumps";
import type { FooterActions } from "./cardActions";
import { SpringPress } from "./SpringPress";

type ActionFooterProps = FooterActions & { item: FeedItem };

/** What can be done with an item of the feed. */
export function ActionFooter(props: ActionFooterProps) {
  const { item, onPump, onPumpList, onComments, onShare, onOsShare } = props;
  const { theme } = useTheme();
  return (
    <View style={[styles.row, { borderTopColor: theme.border }]}>
      <PumpGroup item={item} onPump={onPump} onPumpList={onPumpList} />
      <FooterButton
        icon="bubble.left.and.bubble.right.fill"
        count={item.comment_count ?? 0}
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

function PumpGroup({
  item,
  onPump,
  onPumpList,
}: Pick<ActionFooterProps, "item" | "onPump" | "onPumpList">) {
  const { theme } = useTheme();
  const pumping = useIsPumping(item);
  const pumped = !!item.user_pumped;
  const count = item.pump_count ?? 0;
  const color = pumped ? "accent" : "textMuted";
  return (
    <View style={styles.pumps}>
      <SpringPress
        disabled={pumping}
        hitSlop={6}
        pop={pumped}
        onPress={() => onPump(item)}
        style={styles.glyph}
      >
        <StompPumpIcon size={21} filled={pumped} color={theme[color]} />
      </SpringPress>
      <SpringPress
        accessibilityLabel={count > 0 ? "See who pumped this" : "Zevo this"}
        disabled={pumping}
        hitSlop={8}
        onPress={() => (count > 0 ? onPumpList(item) : onPump(item))}
        style={styles.count}
      >
        <Txt kind="small" weight="700" color={color} tabular>
          {count}
        </Txt>
      </SpringPress>
    </View>
  );
}

type FooterButtonProps = { icon: IconName; label?: string; count?: number; onPress: () => void };

function FooterButton({ icon, label, count, onPress }: FooterButtonProps) {
  const { theme } = useTheme();
  return (
    <SpringPress accessibilityLabel={label} hitSlop={6} onPress={onPress} style={styles.button}>
      <IconSymbol name={icon} size={17} color={theme.textMuted} />
      {count !== undefined && (
        <Txt kind="small" weight="700" color="textMuted" tabular>
          {count}
        </Txt>
      )}
    </SpringPress>
  );
}

const centred = { alignItems: "center", justifyContent: "center", minHeight: touchSize } as const;

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.xs,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  pumps: { flexDirection: "row", minWidth: touchSize },
  glyph: { ...centred, paddingRight: space.xs },
  count: { ...centred, paddingHorizontal: space.xs },
  button: { ...centred, minWidth: touchSize },
  menu: { ...centred, minWidth: touchSize, marginLeft: "auto" },
});
