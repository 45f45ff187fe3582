/*
 * Lays out what a visitor needs: the description, the machines, and the facts for planning a
 * visit. The venue arrives already loaded in `detail`; only the catalogue is queried here, and it
 * serves nothing but the release years, so machines can be drawn while it is still undefined. Each
 * machine has a `QuietBoundary` of its own, which keeps a row that fails to render apart from its
 * neighbours.
 */
import type { Id } from "@/api/address";
import type { WorldMaxVenueDetail } from "@/api/records/worldMax";
import { authorName } from "@/kit/people/authorName";
import { isWebLink, openWebLink } from "@/shell/openWebLink";
import { Avatar } from "@/ui/Avatar";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { addressLine } from "../labels";
import { worldMaxCatalogQuery } from "../queries";
import { FactRow } from "./FactRow";
import { MachineRow } from "./MachineRow";
import { openInMap } from "./openInMap";
import { machineCount } from "./reports";

type OverviewProps = {
  detail: WorldMaxVenueDetail;
  /** For administrators. */
  onEditMachine?: (id: string) => void;
};

/** What there is to know before a visit. */
export function Overview({ detail, onEditMachine }: OverviewProps) {
  const { venue, installations = [] } = detail;
  const { data: catalog } = usePageQuery(worldMaxCatalogQuery);
  // Finds the release year by version code. With a catalogue entry of code "x" and year 2020, an
  // installation of version "x" gets 2020. Without a catalogue or a matching code the answer is
  // undefined, which `MachineRow` shows as "Unknown". The comparison is strict, so the code's type
  // has to match as well.
  const yearOf = (version: Id) =>
    catalog?.game_versions?.find(({ code }) => code === version)?.release_year;
  // `onEditMachine && …` hands on undefined instead of an empty wrapper, because `MachineRow`
  // draws its button whenever `onEdit` is present. Missing opening hours or access notes are
  // passed as they are, since `FactRow` has the words for them. The website button depends on
  // `isWebLink`, so text that is not a link gets no button, while the map button is there for
  // every venue.
  return (
    <Column gap="xl">
      {venue.description ? (
        <Section title="ABOUT THIS PLACE">
          <Txt>{venue.description}</Txt>
        </Section>
      ) : (
        <Card
          title="The venue story is still empty"
          description="A local can add what the atmosphere, access and setup are like."
        />
      )}
      <Section title="WHAT YOU CAN PLAY" count={machineCount(installations)}>
        {installations.map((installation) => (
          <QuietBoundary key={installation.id}>
            <MachineRow
              installation={installation}
              year={yearOf(installation.game_version_code)}
              onEdit={onEditMachine && (() => onEditMachine(String(installation.id)))}
            />
          </QuietBoundary>
        ))}
      </Section>
      <Section title="PLAN YOUR VISIT">
        <Card>
          <FactRow
            icon="mappin.and.ellipse"
            label="Address"
            value={addressLine(venue.address, venue.city, venue.country)}
          />
          <FactRow icon="clock.fill" label="Opening hours" value={venue.opening_hours} />
          <FactRow icon="info.circle" label="Access and payment" value={venue.access_notes} />
          <Column gap="s" align="flex-start">
            {isWebLink(venue.website) && (
              <Button
                small
                variant="quiet"
                icon="globe"
                role="link"
                label="Official website"
                onPress={() => void openWebLink(venue.website)}
              />
            )}
            <Button
              small
              variant="quiet"
              icon="map.fill"
              role="link"
              label="Open in map"
              onPress={() => openInMap(venue)}
            />
          </Column>
          <Rule />
          <Row gap="s">
            <Avatar image={venue.added_by_avatar} size={30} />
            <Column fill>
              <Txt kind="eyebrow" color="textDim">
                ADDED BY
              </Txt>
              <Txt kind="label">
                {venue.added_by_username ? authorName(venue.added_by_username) : "Community"}
              </Txt>
            </Column>
          </Row>
        </Card>
      </Section>
    </Column>
  );
}
