/*
 * Puts the filter's controls in a sliding sheet, with a footer that submits or resets. Each edit
 * goes through search.patchFilter and comes back as state.filter, so the sheet keeps no draft of
 * its own and "Done" closes it without undoing anything. The "Search" button and the onSubmit
 * handed to the controls share one function.
 */
import { StyleSheet, View } from "react-native";
import { BottomSheet } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { Row } from "@/ui/Row";
import type { Options } from "../queries";
import type { Search, SearchState } from "../search";
import { FilterControls } from "./FilterControls";

type FilterSheetProps = {
  visible: boolean;
  onClose: () => void;
  search: Search;
  state: SearchState;
  options: Options;
};

/** The whole filter. What is changed here is sent only by "Search". */
export function FilterSheet({ visible, onClose, search, state, options }: FilterSheetProps) {
  // Changes only the button's label: a press while a search is running still submits.
  const isBusy = state.phase === "asking" || state.phase === "searching";
  // submitFilter takes no arguments, so it works from the filter that search already holds.
  const submit = () => {
    onClose();
    search.submitFilter();
  };
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      motion="slide"
      maxHeight="88%"
      title="Filters"
      closeLabel={null}
      right={<Button small variant="text" label="Done" onPress={onClose} />}
      footer={
        <Row gap="s">
          <View style={styles.wide}>
            <Button label={isBusy ? "Searching…" : "Search"} onPress={submit} />
          </View>
          <Button variant="secondary" label="Reset" onPress={search.reset} />
        </Row>
      }
    >
      <FilterControls
        filter={state.filter}
        options={options}
        patch={search.patchFilter}
        onSubmit={submit}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ wide: { flex: 1 } });
