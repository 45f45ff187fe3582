/*
 * Shows a bottom sheet with the people who pumped one feed item, each with the age of their pump.
 * The caller opens it by passing a target and closes it by clearing that target in `onClose`. The
 * outer component keeps the last target in state, so the inner one still has an item to draw while
 * the sheet goes away. The inner one runs the query, and hands its loading, failed and empty
 * states to `QueryView`.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import type { PumperEntry } from "@/api/records/social";
import { StompPumpIcon } from "@/kit/comments/StompPumpIcon";
import { PersonRow } from "@/kit/people/PersonRow";
import { plural } from "@/lib/labels";
import { shortAge } from "@/lib/time/ages";
import { Age } from "@/ui/Age";
import { BottomSheet } from "@/ui/BottomSheet";
import { colorOf } from "@/ui/colors";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { useTheme } from "@/ui/theme";
import type { ItemRef } from "./feedItem";
import { pumpedByQuery } from "./queries";

type PumpedBySheetProps = { target: ItemRef | undefined; onClose: () => void };

/** Lists who has pumped an item; open while it has a target. */
export function PumpedBySheet({ target, onClose }: PumpedBySheetProps) {
  // Still drawn while the sheet fades out.
  const [shown, setShown] = useState(target);
  // Setting state while rendering makes React run this component again before it draws the
  // children, so a new target isn't preceded by the old item's list. On the second run both are
  // the same object, which ends the repeat. A cleared target leaves `shown` as it was.
  if (target && target !== shown) setShown(target);
  // Until the first target comes there is nothing to mount, and so no query either.
  return shown && <Pumpers item={shown} visible={!!target} onClose={onClose} />;
}

type PumpersProps = { item: ItemRef; visible: boolean; onClose: () => void };

function Pumpers({ item, visible, onClose }: PumpersProps) {
  const { theme } = useTheme();
  // A closing sheet starts no fetch, but still reads what the cache holds for the item.
  const pumps = useQuery({ ...pumpedByQuery(item), enabled: visible });
  // Undefined until the list has loaded. That and 0 both give the plain title "Pumps".
  const count = pumps.data?.length;
  return (
    <BottomSheet
      visible={visible}
      motion="fade"
      onClose={onClose}
      icon={
        <View style={styles.icon}>
          <StompPumpIcon filled color={colorOf(theme, "accent")} />
        </View>
      }
      title={count ? `Pumped by ${plural(count, "player")}` : "Pumps"}
      scroll={false}
    >
      <QueryView
        query={pumps}
        errorText="Failed to load pumps"
        atEdges
        empty={<EmptyState title="No pumps yet — the pads await." />}
      >
        {(pumpers) => (
          <FlatList
            data={pumpers}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item: pumper }) => (
              <QuietBoundary>
                <PumperRow pumper={pumper} onLeave={onClose} />
              </QuietBoundary>
            )}
            keyboardShouldPersistTaps="handled"
            style={styles.list}
          />
        )}
      </QueryView>
    </BottomSheet>
  );
}

function PumperRow({ pumper, onLeave }: { pumper: PumperEntry; onLeave: () => void }) {
  const { username, avatar, created_at } = pumper;
  return (
    <PersonRow
      wide
      person={{ username, avatar }}
      right={<Age of={created_at} by={shortAge} />}
      onLeave={onLeave}
    />
  );
}

const styles = StyleSheet.create({
  // Aligns the icon with the first line of the title.
  icon: { paddingTop: space.xs },
  list: { maxHeight: 420, flexGrow: 0 },
});
