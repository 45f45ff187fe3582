/*
 * Shows in a bottom sheet who has a pair of one shoe model. `shoeId` alone decides whether it is
 * open: without one the inner component isn't mounted, and no request goes out from here. The head
 * and the list are filled by the same query.
 */
import { useQuery } from "@tanstack/react-query";
import { FlatList, StyleSheet } from "react-native";
import type { Id } from "@/api/address";
import { ShoePicture } from "@/kit/shoes/ShoePicture";
import { BottomSheet } from "@/ui/BottomSheet";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { EmptyState } from "@/ui/states";
import { colorCount, playerCount } from "./figures";
import { shoeUsersQuery } from "./queries";
import { UserRow } from "./UserRow";

/**
 * The check is for `undefined`, so an id of 0 would still open the sheet.
 */
type ShoeUsersSheetProps = { shoeId: Id | undefined; onClose: () => void };

/** The players who have a pair of the model. Open while there is a `shoeId`. */
export const ShoeUsersSheet = ({ shoeId, onClose }: ShoeUsersSheetProps) =>
  shoeId !== undefined && <Users shoeId={shoeId} onClose={onClose} />;

/**
 * A component of its own, since its query needs an id and a hook can't be called conditionally.
 */
function Users({ shoeId, onClose }: { shoeId: Id; onClose: () => void }) {
  const users = useQuery(shoeUsersQuery(shoeId));
  // Missing until the first answer: the make is a dash then, and there is no subtitle.
  const shoe = users.data?.shoe;
  return (
    <BottomSheet
      visible
      onClose={onClose}
      icon={<ShoePicture image={shoe?.image_data} />}
      eyebrow={shoe?.make?.toUpperCase() || "—"}
      title={shoe?.model ?? ""}
      subtitle={shoe ? `${playerCount(shoe)} · ${colorCount(shoe)}` : undefined}
      scroll={false}
    >
      <QueryView query={users} errorText="Failed to load users" atEdges>
        {(data) => (
          <FlatList
            data={data.users}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item }) => (
              <QuietBoundary>
                <UserRow user={item} onLeave={onClose} />
              </QuietBoundary>
            )}
            ListEmptyComponent={<EmptyState title="No players registered yet." />}
            style={styles.list}
          />
        )}
      </QueryView>
    </BottomSheet>
  );
}

/**
 * As tall as its rows up to 480, and scrolling beyond that. The sheet's own scrolling is off, so
 * the two don't compete.
 */
const styles = StyleSheet.create({
  list: { maxHeight: 480, flexGrow: 0 },
});
