/*
 * Draws the top of a venue's page: a picture behind, a shade over it, and the controls and white
 * words in front. The picture is the first photo if there is one, and otherwise the artwork of the
 * first installation's cabinet. Everything is derived from `detail` on each render. "Directions"
 * uses the same `openInMap` as the overview, and the menu button receives what it needs to
 * identify the venue and whoever added it.
 */
import { StyleSheet, View } from "react-native";
import type { WorldMaxVenueDetail } from "@/api/records/worldMax";
import { ContentMenuButton } from "@/kit/moderation/ContentMenuButton";
import { Picture } from "@/platform/Picture";
import { TopBar } from "@/shell/TopBar";
import { Button } from "@/ui/Button";
import { IconButton } from "@/ui/IconButton";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { brand } from "@/ui/themes";
import { CabinetArtwork } from "../cabinets/CabinetArtwork";
import { addressLine } from "../labels";
import { openInMap } from "./openInMap";
import { machineCount } from "./reports";

type VenueHeroProps = { detail: WorldMaxVenueDetail; onBack: () => void };

/** What the venue looks like: its latest photo, or a drawing of its first machine. */
export function VenueHero({ detail, onBack }: VenueHeroProps) {
  // The owner's id is made a string only when there is one, since `String(undefined)` would give
  // the menu an owner called "undefined".
  const { venue, installations = [], photos = [] } = detail;
  // The first entry is taken, so the order of the list decides which photo is seen.
  const [photo] = photos;
  // Undefined for a venue without machines; the artwork then gets neither code nor label.
  const [first] = installations;
  // Only exactly 1 reads "1 MACHINE"; 0 gives "0 MACHINES". The place after it is the city, else
  // the country, else set words.
  const machines = machineCount(installations);
  // Later children are painted over earlier ones, so `shade` has to stay between the picture and
  // the words. The backdrop is absolute and takes no room; that leaves two children in the flow,
  // which `space-between` pushes to the top and the bottom.
  return (
    <View style={styles.hero}>
      {photo ? (
        <View
          {...described(photo.caption || `${venue.name} photo`)}
          style={StyleSheet.absoluteFill}
        >
          <Picture source={photo.image_data} fadeMs={180} style={StyleSheet.absoluteFill} />
        </View>
      ) : (
        <CabinetArtwork
          code={first?.cabinet_code}
          label={first?.cabinet_name}
          style={styles.artwork}
        />
      )}
      <View style={styles.shade} />
      <Row gap="xs">
        <IconButton icon="chevron.left" label="Back to map" onPicture onPress={onBack} />
        <TopBar iconColor={brand.white} />
      </Row>
      <Column gap="xs">
        <Txt kind="eyebrow" color={brand.white} style={[styles.words, styles.kicker]}>
          {`${machines} ${machines === 1 ? "MACHINE" : "MACHINES"} · ${venue.city || venue.country || "COMMUNITY PLACE"}`}
        </Txt>
        <Txt kind="display" color={brand.white} role="heading" style={styles.words}>
          {venue.name}
        </Txt>
        <Txt kind="small" color={brand.white} numberOfLines={2} style={styles.words}>
          {addressLine(venue.address, venue.city, venue.country) || "Address not added"}
        </Txt>
        <Row justify="space-between" style={styles.actions}>
          <Button
            small
            icon="mappin.and.ellipse"
            label="Directions"
            onPress={() => openInMap(venue)}
          />
          <ContentMenuButton
            target={{
              type: "world_max_venue",
              id: venue.id,
              ownerId: venue.added_by_user_id ? String(venue.added_by_user_id) : undefined,
              ownerUsername: venue.added_by_username || undefined,
              excerpt: venue.name,
              source: "world-max-venue",
            }}
            size={20}
            color={brand.white}
            accessibilityLabel="More options for this venue"
          />
        </Row>
      </Column>
    </View>
  );
}

/**
 * The negative side margins widen the hero by `space.l` each way, and equal padding brings its
 * content back in line with the rest of the page. `overflow: "hidden"` trims the artwork, which
 * hangs 28 past the right edge and 18 below the bottom. The background is a fixed dark colour
 * because the words are white in every theme.
 */
const styles = StyleSheet.create({
  hero: {
    minHeight: 390,
    justifyContent: "space-between",
    gap: space.xxl,
    marginHorizontal: -space.l,
    paddingHorizontal: space.l,
    paddingTop: space.s,
    paddingBottom: space.l,
    backgroundColor: "#0b120e",
    overflow: "hidden",
  },
  artwork: {
    position: "absolute",
    right: -28,
    bottom: -18,
    width: 330,
    height: 330,
    // Without a picture, its box would be white in the light theme.
    borderWidth: 0,
    backgroundColor: "transparent",
    opacity: 0.92,
  },
  shade: {
    ...StyleSheet.absoluteFill,
    backgroundImage:
      "linear-gradient(rgba(5,8,6,0.6) 0%, rgba(5,8,6,0.2) 30%, rgba(5,8,6,0.4) 50%, rgba(5,8,6,0.92) 100%)",
  },
  kicker: { textTransform: "uppercase" },
  actions: { marginTop: space.s },
  words: {
    textShadowColor: "rgba(0,0,0,0.6)",
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 6,
  },
});
