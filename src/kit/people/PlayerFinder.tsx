import type { ReactNode } from "react";
import { ScrollView, StyleSheet, type TextInputProps } from "react-native";
import { Column, Row } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { useClearOfKeyboard } from "@/ui/useClearOfKeyboard";
import { PlayerChoices, type PlayerChoicesProps } from "./PlayerChoices";
import { useUserSearch } from "./userSearch";

type PlayerFinderProps = Pick<PlayerChoicesProps, "taken" | "most" | "children"> &
  Pick<TextInputProps, "placeholder" | "accessibilityLabel" | "autoFocus"> & {
    text: string;
    onChangeText: (text: string) => void;
    /** Looks from the first letter on, and after each one. */
    eager?: boolean;
    /** Of what is found. */
    title?: string;
    /** When nobody is found who can be chosen. */
    nobody: (term: string) => string;
    /** Shown until somebody is looked for. */
    suggestions?: ReactNode;
    /** Behind the field: a button. */
    beside?: ReactNode;
    /** The list scrolls by itself in this height, so that the field stays in its place. */
    listHeight?: number;
  };

/** Finds players by name, to choose one or several. Its children draw each as a `FoundPlayer`. */
export function PlayerFinder(props: PlayerFinderProps) {
  const { text, eager, title, nobody, suggestions, beside, listHeight } = props;
  const { taken, most, children } = props;
  const { term, searching, ...found } = useUserSearch(text, eager);
  const finder = useClearOfKeyboard(found.data);
  const players = (
    <PlayerChoices
      {...{ taken, most, children }}
      query={found}
      nobody={nobody(term)}
      errorText="Could not search right now."
      loading={
        <Txt kind="small" color="textMuted">
          Searching…
        </Txt>
      }
    />
  );
  const results = title ? <Section title={title}>{players}</Section> : players;
  const list = searching ? results : suggestions;
  return (
    <Column ref={finder} gap="m" style={styles.finder}>
      <Row gap="s">
        <Column fill>
          <SearchField
            value={text}
            onChangeText={props.onChangeText}
            placeholder={props.placeholder}
            accessibilityLabel={props.accessibilityLabel ?? props.placeholder}
            autoFocus={props.autoFocus}
            busy={found.isFetching}
          />
        </Column>
        {beside}
      </Row>
      {listHeight ? (
        <ScrollView
          keyboardShouldPersistTaps="handled"
          style={[styles.list, { height: listHeight }]}
        >
          {list}
        </ScrollView>
      ) : (
        list
      )}
    </Column>
  );
}

const styles = StyleSheet.create({
  finder: { flexShrink: 1 },
  list: { flexGrow: 0, flexShrink: 1 },
});
