/*
 * Shows the draft's coordinate on a world map and turns a tap into an edit of the draft. The tap
 * goes through movePin, which sets the new coordinate and, when it lies more than 250 m from a
 * chosen open-map place, also drops the link to that place. The row under the map reads the same
 * coordinate as text, so pin and text change together.
 */
import { StyleSheet } from "react-native";
import { Card } from "@/ui/Card";
import { Dot } from "@/ui/Dot";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { WorldMap } from "../map/WorldMap";
import { coordinateText, movePin } from "./draft";
import type { VenueForm } from "./VenueForm";

/**
 * Where the map opens while the draft has no coordinate. With one it opens there, at zoom 16.
 */
const wholeWorld = { latitude: 20, longitude: 0, zoom: 1.2 };
const nothing = () => {};

/** The map on which a tap places the venue. */
export function PinMap({ form: { values, edit } }: { form: VenueForm }) {
  const { coordinate } = values;
  return (
    <Card padded={false}>
      <WorldMap
        venues={[]}
        selectedVenueId={null}
        onSelectVenue={nothing}
        initialCoordinates={coordinate ? { ...coordinate, zoom: 16 } : wholeWorld}
        draftCoordinate={coordinate}
        onPressCoordinate={(latitude, longitude) =>
          edit((now) => movePin(now, { latitude, longitude }))
        }
        style={styles.map}
      />
      {/* Not on the map, where it would cover what that says when it can't load. */}
      <Row gap="m" pad="m">
        <Dot color="accent" />
        <Column fill>
          <Txt kind="eyebrow" color="textMuted">
            EXACT PIN
          </Txt>
          <Txt kind="label" tabular aria-live="polite">
            {coordinateText(coordinate)}
          </Txt>
        </Column>
        <Txt kind="caption" color="textMuted">
          Tap map to move
        </Txt>
      </Row>
    </Card>
  );
}

const styles = StyleSheet.create({ map: { height: 340, borderRadius: 0 } });
