/*
 * Shows a bar under the song picker that sends the ticked charts to the list or clears them. It
 * follows the number of ticks in the shared store and is gone while nothing is ticked and no error
 * is waiting. Sending takes the ticks as they stand at the press. Once the write succeeds, just
 * those are dropped from the store, and the page goes back to the list if nothing else has been
 * ticked.
 */
import { useNavigation } from "expo-router";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { errorText } from "@/lib/errors";
import { keyboardLift } from "@/lib/keyboard";
import { plural } from "@/lib/labels";
import { useStore } from "@/lib/store";
import { links } from "@/shell/links";
import { goBack } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Notice } from "@/ui/states";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { useKeyboardHeight } from "@/ui/useKeyboardHeight";
import { useBulkAdd } from "../queries";
import type { Ticks } from "./ticks";

type AddBarProps = { listId: number; ticks: Ticks };

/** Sends what is ticked. */
export function AddBar({ listId, ticks }: AddBarProps) {
  // Only the size is picked from the store, as the bar shows nothing else of the ticks.
  const count = useStore(ticks, ({ size }) => size);
  const { write, isPending, error, forgetError } = useBulkAdd(listId);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only what failed before the page was opened
  useEffect(forgetError, []);
  const navigation = useNavigation();
  const styles = useThemedStyles(makeStyles);
  const { bottom } = useSafeAreaInsets();
  const lift = keyboardLift(useKeyboardHeight(), bottom);
  function submit() {
    // A toggle puts a new map in the store and leaves this one as it was, so what is sent and what
    // is dropped later are the same charts. With 2 sent and a third ticked meanwhile, 1 is left
    // and the page stays open.
    const sent = ticks.get();
    write([...sent.values()], () => {
      ticks.drop(sent);
      // The size is read after the drop, or the sent charts would still count. The focus check
      // keeps a late answer from going back out of a page opened since.
      if (!ticks.get().size && navigation.isFocused()) goBack(links.list(listId));
    });
  }
  // With an error the bar stays even without ticks, so that clearing them doesn't hide why the
  // adding failed.
  if (!count && !error) return null;
  return (
    <View style={[styles.bar, lift]}>
      {error && <Notice text={errorText(error, "Failed to add")} />}
      {count > 0 && (
        <Row gap="s">
          <Button variant="secondary" label="Clear" disabled={isPending} onPress={ticks.clear} />
          <View style={styles.submit}>
            <Button
              icon="checkmark"
              label={`Add ${plural(count, "chart")}`}
              busy={isPending}
              onPress={submit}
            />
          </View>
        </Row>
      )}
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    bar: {
      gap: space.s,
      paddingHorizontal: space.l,
      paddingTop: space.m,
      borderTopWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surface,
    },
    submit: { flex: 1 },
  });
