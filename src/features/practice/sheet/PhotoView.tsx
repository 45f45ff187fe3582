/*
 * Shows a photo in full size over a dimmed screen, with a bar below it that names the chart and
 * offers to delete or close. It keeps no state and deletes nothing itself: the parent decides when
 * it is there and what follows a confirmed deletion.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { fullImageUrl } from "@/api/images";
import type { B1gOneChart, B1gOnePhoto } from "@/api/records/practice";
import { chartLabel } from "@/kit/chart/modes";
import { Picture } from "@/platform/Picture";
import { Button } from "@/ui/Button";
import { confirmAction } from "@/ui/dialogs";
import { Overlay } from "@/ui/Overlay";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { OnDarkGround } from "@/ui/theme";
import { englishDayOf } from "../labels";

type PhotoViewProps = {
  photo: B1gOnePhoto;
  /**
   * Used only for the title and level in the bar.
   */
  chart: B1gOneChart;
  onClose: () => void;
  onDelete: () => void;
};

/** One photo over the whole screen. */
export function PhotoView({ photo, chart, onClose, onDelete }: PhotoViewProps) {
  // The picture gets 78% of the window's height, 624 of 800, which leaves room for the bar. The
  // hook renders again when the window turns or changes size.
  const { height } = useWindowDimensions();
  // Added to the bar's own padding, so the buttons stay clear of the system's area at the bottom
  // edge.
  const { bottom } = useSafeAreaInsets();
  const askToDelete = () =>
    confirmAction("Delete this photo?", "It is removed from this chart for good.", onDelete, {
      confirmLabel: "Delete",
      destructive: true,
    });
  // A date or note that is empty is filtered out before joining, so no separator is left standing
  // alone.
  return (
    <Overlay
      onClose={onClose}
      motion="fade"
      dim={0.94}
      placement="centre"
      backdropLabel="Close photo"
    >
      <Picture
        source={fullImageUrl(photo.url) ?? ""}
        contentFit="contain"
        style={{ width: "100%", height: height * 0.78 }}
      />
      <OnDarkGround>
        <View style={[styles.bar, { paddingBottom: bottom + space.m }]}>
          <Column fill>
            <Txt kind="label" numberOfLines={1}>
              {`${chart.title} · ${chartLabel(chart.mode, chart.level)}`}
            </Txt>
            <Txt kind="small" color="textMuted">
              {[englishDayOf(photo.created_at), photo.note].filter(Boolean).join(" · ")}
            </Txt>
          </Column>
          <Row gap="s">
            <Button variant="dangerText" label="Delete" onPress={askToDelete} />
            <Button variant="secondary" label="Close" onPress={onClose} />
          </Row>
        </View>
      </OnDarkGround>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    paddingHorizontal: space.l,
    paddingTop: space.m,
    backgroundColor: "#000",
  },
});
