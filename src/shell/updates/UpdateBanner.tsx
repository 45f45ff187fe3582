/*
 * Draws a one-row notice about a newer package, or nothing at all. It keeps no state: the
 * updater's state decides whether it is there, and both presses are handed to the caller. The text
 * and the close button are separate press areas side by side, so closing doesn't count as a tap on
 * the notice.
 */
import { StyleSheet, View } from "react-native";
import { IconButton } from "@/ui/IconButton";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { amber } from "./amber";
import type { AutoUpdate } from "./useAutoUpdate";

type UpdateBannerProps = {
  updater: AutoUpdate;
  onPress: () => void;
  /**
   * Without it there is no close button, and the text keeps its full padding on the right.
   */
  onDismiss?: () => void;
};

/** Only visible when there is a newer version. */
export function UpdateBanner({ updater, onPress, onDismiss }: UpdateBannerProps) {
  const { availability, stage } = updater.state;
  // The banner goes as soon as a download starts, because the stage is then no longer "available".
  if (!updater.supported || stage !== "available" || !availability) return null;
  const { version, notes } = availability.latest;
  return (
    <Row style={styles.banner}>
      <Press onPress={onPress} style={[styles.text, onDismiss && styles.besideClose]}>
        <View style={styles.dot} />
        <Column fill>
          <Txt kind="label" color="amber" numberOfLines={1}>
            Update available — v{version}
          </Txt>
          <Txt kind="small" color="textMuted" numberOfLines={1}>
            Tap to download {notes ? `· ${notes}` : "and install"}
          </Txt>
        </Column>
      </Press>
      {onDismiss && (
        <IconButton
          icon="xmark"
          label="Hide update banner"
          onPress={onDismiss}
          size={16}
          box={28}
          filled
          style={styles.close}
        />
      )}
    </Row>
  );
}

/**
 * `text` takes the width that the close button leaves. Its right padding shrinks beside the
 * button, which brings a margin of its own.
 */
const styles = StyleSheet.create({
  banner: {
    borderWidth: 1,
    borderColor: amber.outline,
    borderRadius: radius.m,
    backgroundColor: amber.tint,
  },
  text: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    padding: space.m,
  },
  besideClose: { paddingRight: space.s },
  dot: { width: 8, height: 8, borderRadius: radius.full, backgroundColor: amber.strong },
  close: { marginRight: space.m },
});
