/*
 * Shows one venue in a card over the map: name and place, machines and version, then how well its
 * facts are verified and a link to its page. The wording comes from `venueLines`, and this
 * component adds the defaults, the alarm colour and the layout. It holds no selection of its own:
 * closing calls `onClose`, upon which the screen forgets the venue and shows its foot again.
 */
import type { WorldMaxVenue } from "@/api/records/worldMax";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { Dot } from "@/ui/Dot";
import { IconButton } from "@/ui/IconButton";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useNow } from "@/ui/ticker";
import { VersionSwatch } from "../../cabinets/VersionSwatch";
import { compactAddress, headlineVersion, needsAttention, verificationLabel } from "./venueLines";

type VenuePreviewProps = { venue: WorldMaxVenue; onClose: () => void };

/** The selected venue in short. */
export function VenuePreview({ venue, onClose }: VenuePreviewProps) {
  const { theme } = useTheme();
  // The current time is handed to `verificationLabel`, which counts the days since the last check
  // from it.
  const now = useNow();
  // The count is a field of its own and is not taken from the list. A venue with a count of 3 and
  // no installations reads "3 MACHINES" above "Cabinet unconfirmed".
  const { installations = [], installation_count: count = 0 } = venue;
  // An empty array in `flatMap` adds nothing, so unnamed cabinets leave no stray separator: "A",
  // nothing and "B" become "A · B".
  const cabinets = installations.flatMap(({ cabinet_name }) => cabinet_name || []);
  // True for just the two reports that `verificationLabel` puts before any date, so the danger
  // colour goes with those words.
  const alarm = needsAttention(venue);
  return (
    <Card>
      <Row gap="s" align="flex-start">
        <Column fill gap="xxs">
          <Txt kind="heading" role="heading" numberOfLines={2}>
            {venue.name}
          </Txt>
          <Txt kind="small" color="textMuted" numberOfLines={2}>
            {compactAddress(venue)}
          </Txt>
        </Column>
        <IconButton
          icon="xmark"
          label="Close place preview"
          size={18}
          box={32}
          color="textMuted"
          onPress={onClose}
        />
      </Row>
      <Row gap="m">
        <VersionSwatch
          year={installations[0]?.game_version_release_year}
          code={installations[0]?.game_version_code}
        />
        <Column fill gap="xxs">
          <Txt kind="eyebrow" color="textMuted">
            {`${count} ${count === 1 ? "MACHINE" : "MACHINES"}`}
          </Txt>
          <Txt kind="label" numberOfLines={2}>
            {headlineVersion(venue)}
          </Txt>
          <Txt kind="small" color="textMuted" numberOfLines={1}>
            {cabinets.join(" · ") || "Cabinet unconfirmed"}
          </Txt>
        </Column>
      </Row>
      <Row gap="s">
        <Dot color={alarm ? "danger" : "accent"} />
        <Txt kind="small" color={alarm ? "danger" : "textMuted"} style={{ flex: 1 }}>
          {verificationLabel(venue, now)}
        </Txt>
        <Press
          role="link"
          onPress={() => openPath(links.venue(venue.id))}
          style={{
            flexDirection: "row",
            alignItems: "center",
            gap: space.xs,
            minHeight: touchSize,
            paddingLeft: space.l,
            paddingRight: space.s,
            borderRadius: radius.m,
            backgroundColor: theme.accent,
          }}
        >
          <Txt kind="label" weight="700" color="textOnAccent">
            View place
          </Txt>
          <IconSymbol name="chevron.right" size={18} color="textOnAccent" />
        </Press>
      </Row>
    </Card>
  );
}
