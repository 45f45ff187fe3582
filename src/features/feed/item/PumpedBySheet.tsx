import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import type { PumperEntry } from "@/api/records/social";
import { timeAgo } from "@/kit/comments/comments";
import { StompPumpIcon } from "@/kit/comments/StompPumpIcon";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { plural } from "@/lib/labels";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Age } from "@/ui/Age";
import { BottomSheet } from "@/ui/BottomSheet";
import { colorOf } from "@/ui/colors";
import { Press } from "@/ui/Press";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { space, touchSize } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { authorName } from "./authorName";
import type { ItemRef } from "./feedItem";
import { pumpedByQuery } from "./queries";

type PumpedBySheetProps = { target: ItemRef | undefined; onClose: () => void };

/** Lists who has pumped an item; open while it has a target. */
export function PumpedBySheet({ target, onClose }: PumpedBySheetProps) {
  // Still drawn while the sheet fades out.
  const [shown, setShown] = useState(target);
  if (target && target !== shown) setShown(target);
  return shown && <Pumpers item={shown} visible={!!target} onClose={onClose} />;
}

type PumpersProps = { item: ItemRef; visible: boolean; onClose: () => void };

function Pumpers({ item, visible, onClose }: PumpersProps) {
  const { theme } = useTheme();
  const pumps = useQuery({ ...pumpedByQuery(item), enabled: visible });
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
            style={styles.list}
          />
        )}
      </QueryView>
    </BottomSheet>
  );
}

function PumperRow({ pumper, onLeave }: { pumper: PumperEntry; onLeave: () => void }) {
  const { username, avatar, created_at } = pumper;
  const open = () => {
    onLeave();
    openPath(links.profile({ name: username ?? "" }));
  };
  return (
    <Press role="link" disabled={!username} onPress={open} style={styles.row}>
      <PlayerAvatar username={username} image={avatar} size={34} />
      <Txt kind="label" numberOfLines={1} style={styles.name}>
        {authorName(username)}
      </Txt>
      <Age of={created_at} by={timeAgo} />
    </Press>
  );
}

const styles = StyleSheet.create({
  // Aligns the icon with the first line of the title.
  icon: { paddingTop: 5 },
  list: { maxHeight: 420, flexGrow: 0 },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    minHeight: touchSize + space.s,
    paddingHorizontal: space.l,
  },
  name: { flex: 1 },
});
