/*
 * Edits the search that the screen owns: text, game version and area. Only the text has a draft
 * here, which reaches the screen on submit, while the chips report at once. Every change goes up
 * through `onChange` as a part of the search, and the new search comes back as a prop.
 */
import { useEffect, useState } from "react";
import { Keyboard } from "react-native";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Chip } from "@/ui/Chip";
import { Chips } from "@/ui/Chips";
import { Rail } from "@/ui/Rail";
import { Column, Row } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { useChosenInView } from "@/ui/useChosenInView";
import { usePageQuery } from "@/ui/usePageQuery";
import { displayVersionName } from "../../labels";
import { type SearchArea, type VenueSearch, worldMaxCatalogQuery } from "../../queries";

/** Those that most players look for. */
const featured = ["phoenix-2", "phoenix", "xx-20th-anniversary-edition"];

type SearchPanelProps = {
  search: VenueSearch;
  /** What the map shows, if it can be searched. */
  view: SearchArea | null;
  /** What the map shows lacks places, and only a search of this area brings them. */
  isTruncated: boolean;
  /**
   * Pass just the keys that change: the screen merges them, and drops the selected venue unless
   * `game` is among them.
   */
  onChange: (changes: Partial<VenueSearch>) => void;
};

export function SearchPanel({ search, view, isTruncated, onChange }: SearchPanelProps) {
  const [text, setText] = useState("");
  const { data: catalog } = usePageQuery(worldMaxCatalogQuery);
  // Keeps the order of `featured`. A code that the catalog lacks, or a catalog that has not
  // loaded, adds no chip.
  const versions = featured.flatMap(
    (code) => catalog?.game_versions?.find((version) => version.code === code) ?? [],
  );
  // No chip is named while places are missing, since the effect below then moves the rail to its
  // end.
  const { rail, place } = useChosenInView(
    search.area ? "area" : isTruncated ? undefined : search.game,
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: the versions push aside what stands behind them
  useEffect(() => {
    // Brings "Search this area" into view, the last chip while no area is searched. It runs again
    // when the catalog adds version chips in front of it.
    if (isTruncated) rail.current?.scrollToEnd();
  }, [isTruncated, versions.length]);
  // Drops the area, so that the words are looked for everywhere: " Fiji " typed over a searched
  // area sends "Fiji" without one.
  function submit() {
    Keyboard.dismiss();
    onChange({ text: text.trim(), area: null });
  }
  // Resets the draft and the search together, but leaves the chosen version.
  function clear() {
    setText("");
    onChange({ text: "", area: null });
  }
  return (
    <Card small>
      <Row gap="s">
        <Column fill>
          <SearchField
            value={text}
            onChangeText={setText}
            onClear={clear}
            onSubmitEditing={submit}
            placeholder="Venue, city or country"
            accessibilityLabel="Search World Max venues"
          />
        </Column>
        <Button label="Search" onPress={submit} />
      </Row>
      <Rail ref={rail} edge="m">
        <Chips
          options={[
            { value: "", label: "All versions" },
            ...versions.map((each) => ({ value: each.code, label: displayVersionName(each) })),
          ]}
          value={search.game}
          onChange={(game) => onChange({ game })}
          place={place}
        />
        <Chip
          label={search.area ? "Refresh this area" : "Search this area"}
          disabled={!view}
          onPress={() => onChange({ area: view })}
        />
        {search.area && (
          <Chip
            label="Show all map"
            active
            onLayout={place("area")}
            onPress={() => onChange({ area: null })}
          />
        )}
      </Rail>
    </Card>
  );
}
