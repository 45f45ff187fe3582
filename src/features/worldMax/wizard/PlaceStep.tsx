/*
 * Lets the user name and locate the venue by search, by typing or by the phone's position. A found
 * place goes through choosePlace, which fills the text fields and the pin at once, and typing goes
 * through beginManualEntry, which unlinks that place. The map below works on the same draft, so
 * the ways can be mixed and the last edit counts.
 */
import { StyleSheet, View } from "react-native";
import { isSameId } from "@/api/address";
import { Button } from "@/ui/Button";
import { SectionHeading } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { FieldPair } from "@/ui/FieldPair";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { SearchField } from "@/ui/SearchField";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { beginManualEntry, choosePlace } from "./draft";
import { FoundPlace } from "./FoundPlace";
import { PinMap } from "./PinMap";
import { useOwnPosition } from "./useOwnPosition";
import type { usePlaceSearch } from "./usePlaceSearch";
import type { VenueForm } from "./VenueForm";

/**
 * The search is handed in by the wizard, which stays mounted while the steps come and go. What the
 * hook holds therefore outlives this step.
 */
type PlaceStepProps = { form: VenueForm; search: ReturnType<typeof usePlaceSearch> };

export function PlaceStep({ form, search }: PlaceStepProps) {
  const { values, edit } = form;
  // Either one opens the text fields. A tap on the map sets neither on an empty draft, so a pin
  // alone leaves them closed, and problemAt then asks for a name.
  const { selectedPlace, manualEntry } = values;
  const ownPosition = useOwnPosition(form);
  // While a fetch runs, the button is busy and the whole result view is left out, so neither older
  // results nor the notice for an empty answer can show.
  const isSearching = !!search.places?.isFetching;
  /** What is typed over a found place no longer is that place. */
  const typed = (field: "name" | "address" | "city" | "country") => ({
    autoCapitalize: "words" as const,
    value: values[field],
    // Starts from the draft as it is at the edit, not from the one rendered. beginManualEntry
    // keeps the other texts and the pin, so mending one letter in a found name loses the link to
    // the place but not its address or city. The typed field has to come after the spread, or the
    // old text would win.
    onChangeText: (text: string) => edit((now) => ({ ...beginManualEntry(now), [field]: text })),
  });
  return (
    <>
      <SectionHeading
        eyebrow="1 · FIND THE ARCADE"
        title="Start from an open-map place"
        description="Search once, choose the venue, then tap the map to correct the exact entrance."
      />
      <Row gap="s">
        <Column fill>
          <SearchField
            value={search.text}
            onChangeText={search.setText}
            placeholder="Arcade name and city"
            accessibilityLabel="Search open-map places"
            onSubmitEditing={search.start}
          />
        </Column>
        <Button
          label="Search"
          disabled={!search.canStart}
          busy={isSearching}
          onPress={search.start}
        />
      </Row>
      {search.places && !isSearching && (
        <QueryView
          query={search.places}
          errorText="Place search failed"
          empty={
            <Notice
              tone="info"
              title="No open-map result"
              text="Try the city name too, or place the venue manually."
            />
          }
        >
          {(places) => (
            <Column gap="xs">
              {places.map((place) => (
                <FoundPlace
                  key={`${place.provider} ${place.provider_place_id}`}
                  place={place}
                  selected={isSameId(place.provider_place_id, selectedPlace?.provider_place_id)}
                  onPress={() => edit((now) => choosePlace(now, place))}
                />
              ))}
            </Column>
          )}
        </QueryView>
      )}
      <Row gap="m">
        <View style={styles.line}>
          <Rule />
        </View>
        <Txt kind="eyebrow" color="textDim">
          OR
        </Txt>
        <View style={styles.line}>
          <Rule />
        </View>
      </Row>
      <Row gap="l" wrap justify="center">
        <Button
          variant="text"
          icon="pencil"
          label="Enter it manually"
          onPress={() => edit(beginManualEntry)}
        />
        <Button
          variant="text"
          icon="location.fill"
          label="Use my location"
          onPress={ownPosition.find}
        />
      </Row>
      {ownPosition.problem && <Notice text={ownPosition.problem} />}
      {(selectedPlace || manualEntry) && (
        <Column gap="m">
          <Field label="Venue name" placeholder="The arcade or venue" {...typed("name")} />
          <Field label="Street address" placeholder="Street and number" {...typed("address")} />
          <FieldPair>
            <Field label="City" placeholder="City" {...typed("city")} />
            <Field label="Country" placeholder="Country" {...typed("country")} />
          </FieldPair>
        </Column>
      )}
      <PinMap form={form} />
    </>
  );
}

/**
 * Both rules take an equal share of the free width, which keeps the word between them centred.
 */
const styles = StyleSheet.create({ line: { flex: 1 } });
