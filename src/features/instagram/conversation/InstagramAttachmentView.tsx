/*
 * Shows one attachment of a message in one of two forms. An image with an address becomes a square
 * preview; anything else becomes a card with an icon and a name. Pressing either opens the
 * attachment's address as a web link.
 */
import { StyleSheet } from "react-native";
import type { InstagramAttachment } from "@/api/records/instagram";
import { Picture } from "@/platform/Picture";
import { openWebLink } from "@/shell/openWebLink";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/** A picture, or whatever else a message brings, as a link. */
export function InstagramAttachmentView({ attachment }: { attachment: InstagramAttachment }) {
  const styles = useThemedStyles(makeStyles);
  const { type, url, title } = attachment;
  // An empty title or type counts as missing: a video without a title reads "Open video", and one
  // without either reads "Open attachment".
  const name = title || `Open ${type || "attachment"}`;
  const open = () => void openWebLink(url);
  // The type is matched by part and without regard to capitals, so "IMAGE" and "image/png" both
  // count. An image without an address falls through to the card.
  if (url && type?.toLowerCase().includes("image")) {
    // The picture is laid over the icon, which therefore shows through until the picture is drawn.
    return (
      <Press label={name} dim={0.85} onPress={open} style={[styles.box, styles.frame]}>
        <IconSymbol name="photo" color="textDim" />
        <Picture source={url} fadeMs={160} style={styles.picture} />
      </Press>
    );
  }
  // Without an address the card is dimmed and cannot be pressed, but still tells that something
  // was attached.
  return (
    <Press
      dim={0.75}
      disabled={!url}
      onPress={open}
      style={[styles.box, styles.card, !url && styles.off]}
    >
      <IconSymbol name={type?.includes("video") ? "video.fill" : "link"} size={18} color="accent" />
      <Txt kind="small" weight="600" numberOfLines={2} style={styles.name}>
        {name}
      </Txt>
    </Press>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    box: { width: 230, maxWidth: "100%", borderRadius: radius.m },
    frame: {
      aspectRatio: 1,
      alignItems: "center",
      justifyContent: "center",
      backgroundColor: theme.surfaceMuted,
      overflow: "hidden",
    },
    picture: { position: "absolute", top: 0, left: 0, width: "100%", height: "100%" },
    card: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.s,
      padding: space.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surface,
    },
    off: { opacity: 0.6 },
    name: { flexShrink: 1 },
  });
