/*
 * Draws one venue on the map as a round head with its machine count and a small point below. When
 * selected, it changes colour and gets a label with the name and, if known, the version. The
 * `MapPin` around it takes the press and the spoken label, and the press goes up as the venue's id
 * through `onSelect`. The selection itself is held outside and comes back as `isSelected`.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { Id } from "@/api/address";
import { MapPin } from "@/platform/MapView";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { formatInstallationCount, getVenueMarkerAccessibilityLabel, positionOf } from "./config";
import type { WorldMapMarker } from "./types";

/**
 * `memo` compares these one by one by identity. A new `venue` object or a new `onSelect` function
 * on each render of the parent would draw every pin again, even with equal contents.
 */
type VenuePinProps = {
  venue: WorldMapMarker;
  isSelected: boolean;
  /**
   * Handed on to `MapPin` unchanged.
   */
  level: number;
  onSelect: (id: Id) => void;
};

/** Kept while its venue stays the same: a selection draws two pins anew, not all of them. */
export const VenuePin = memo(({ venue, isSelected, level, onSelect }: VenuePinProps) => {
  const styles = useThemedStyles(makeStyles);
  return (
    <MapPin
      position={positionOf(venue)}
      label={getVenueMarkerAccessibilityLabel(venue, isSelected)}
      hint="Opens this venue"
      isSelected={isSelected}
      level={level}
      onPress={() => onSelect(venue.id)}
    >
      <View style={styles.pin}>
        {isSelected && (
          <View style={styles.label}>
            <Txt kind="caption" weight="800" numberOfLines={1}>
              {venue.name}
            </Txt>
            {venue.currentVersion ? (
              <Txt kind="caption" color="textMuted" numberOfLines={1}>
                {venue.currentVersion}
              </Txt>
            ) : null}
          </View>
        )}
        <View style={[styles.point, isSelected && styles.selectedPoint]} />
        <View style={[styles.head, isSelected && styles.selected]}>
          <Txt
            kind="small"
            weight="800"
            color={isSelected ? "textOnAccent" : "text"}
            maxFontSizeMultiplier={1.2}
          >
            {formatInstallationCount(venue.installationCount)}
          </Txt>
        </View>
      </View>
    </MapPin>
  );
});

/**
 * The label is wider than the head, so its `left` is negative as long as `touchSize` is below 160:
 * with 44 it would be -58, which centres it.
 */
const labelWidth = 160;
/**
 * Turned by 45°, the square of 12 is about 17 high. With its middle 8 above the bottom of the box,
 * its tip just reaches that edge.
 */
const pointSize = 12;

/**
 * The 6 added to `touchSize` is the room for the point below the head, and the label repeats it to
 * stand above the whole box. The point is drawn before the head, which covers its upper half.
 * Change the 6 in both places, or the label overlaps the head or drifts away from it.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    // The box that takes the touches: what hangs outside must not cover the neighbours.
    pin: { width: touchSize, height: touchSize + 6, pointerEvents: "none" },
    head: {
      width: touchSize,
      height: touchSize,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.full,
      borderWidth: 2,
      borderColor: theme.accentDeep,
      backgroundColor: theme.card,
    },
    selected: { borderColor: theme.accentMuted, backgroundColor: theme.accent },
    point: {
      position: "absolute",
      bottom: 2,
      left: (touchSize - pointSize) / 2,
      width: pointSize,
      height: pointSize,
      transform: [{ rotate: "45deg" }],
      borderWidth: 2,
      borderColor: theme.accentDeep,
      backgroundColor: theme.card,
    },
    selectedPoint: { borderColor: theme.accentMuted, backgroundColor: theme.accent },
    label: {
      position: "absolute",
      bottom: touchSize + 6 + space.xs,
      left: (touchSize - labelWidth) / 2,
      width: labelWidth,
      alignItems: "center",
      paddingHorizontal: space.s,
      paddingVertical: space.xs,
      borderRadius: radius.s,
      borderWidth: 1,
      borderColor: theme.borderStrong,
      backgroundColor: theme.card,
    },
  });
