/*
 * Searches the shoe catalogue and hands the pressed entry to the owner. The field shows each
 * letter at once, while the query runs on a delayed copy of the words, so that typing doesn't send
 * a request per letter. Results, the empty text and errors share one frame of fixed height. With
 * no words a query is still made, and its results are listed like others.
 */
import { useQuery } from "@tanstack/react-query";
import { ScrollView, StyleSheet, View } from "react-native";
import type { ShoeCatalogEntry } from "@/api/records/shoes";
import { formatNumber } from "@/lib/figures";
import { Press } from "@/ui/Press";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { useDebounced } from "@/ui/useDebounced";
import { shoeCatalogQuery } from "./queries";
import { ShoeName } from "./ShoeName";
import { ShoePicture } from "./ShoePicture";

type CatalogSearchProps = {
  /**
   * Held by the owner, so that the words are still there when the player gives up a chosen shoe
   * and the search is mounted again.
   */
  words: string;
  onChangeWords: (words: string) => void;
  /**
   * Receives the whole entry, as the draft keeps it for its picture, texts and catalog_id.
   */
  onChoose: (shoe: ShoeCatalogEntry) => void;
};

/** Searches the catalogue while typing. */
export function CatalogSearch({ words, onChangeWords, onChoose }: CatalogSearchProps) {
  const styles = useThemedStyles(makeStyles);
  // The words after a pause of 220 ms. The empty text below looks at these and not at the field,
  // so it speaks of the search that was really made.
  const asked = useDebounced(words, 220);
  const catalog = useQuery(shoeCatalogQuery(asked));
  return (
    <Column gap="s">
      <SearchField
        value={words}
        onChangeText={onChangeWords}
        placeholder="Search Nike, Free RN, Pegasus…"
      />
      <Txt kind="eyebrow" color="textDim" role="heading">
        CATALOG
      </Txt>
      <View style={styles.results}>
        <QueryView
          query={catalog}
          errorText="Could not search the catalog"
          quietRefresh
          empty={
            <Txt kind="small" color="textMuted" align="center" style={styles.empty}>
              {asked ? "No catalog matches. Add it manually below." : "Start typing to search."}
            </Txt>
          }
        >
          {(shoes) => (
            <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled">
              {shoes.map((shoe) => (
                <QuietBoundary key={String(shoe.id)}>
                  <CatalogRow shoe={shoe} onPress={() => onChoose(shoe)} />
                </QuietBoundary>
              ))}
            </ScrollView>
          )}
        </QueryView>
      </View>
    </Column>
  );
}

function CatalogRow({ shoe, onPress }: { shoe: ShoeCatalogEntry; onPress: () => void }) {
  const styles = useThemedStyles(makeStyles);
  // A missing count becomes NaN, which isn't above 0, so the figure is left out just as it is for
  // 0.
  const uses = Number(shoe.usage_count);
  return (
    <Press onPress={onPress} style={styles.row}>
      <ShoePicture image={shoe.image_data} />
      <ShoeName shoe={shoe} />
      {uses > 0 && (
        <Txt kind="small" color="textDim" tabular>
          {formatNumber(uses)}×
        </Txt>
      )}
    </Press>
  );
}

/**
 * The height of 226 is three and a half rows of 64, which make 224, plus the two borders of 1.
 * Change it together with the row's minHeight, or the cut-off row no longer shows that the list
 * goes on.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    // Fixed, so that the fields below don't move. Half a row hints that there are more.
    results: {
      height: 226,
      justifyContent: "center",
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      overflow: "hidden",
    },
    row: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.m,
      minHeight: 64,
      paddingHorizontal: space.m,
      paddingVertical: space.s,
    },
    empty: { padding: space.l },
  });
