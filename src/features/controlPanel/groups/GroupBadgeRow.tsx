import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { AdminGroupBadge } from "@/api/records/adminGroups";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { Picture } from "@/platform/Picture";
import { Button } from "@/ui/Button";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { holdersOf } from "./queries";

type GroupBadgeRowProps = {
  badge: AdminGroupBadge;
  busy: boolean;
  onEdit: () => void;
  onAssign: (toGroup: boolean) => void;
  onDelete: () => void;
};

export function GroupBadgeRow({ badge, busy, onEdit, onAssign, onDelete }: GroupBadgeRowProps) {
  const { theme } = useTheme();
  const { name, description, image, group_assigned } = badge;
  const picture = fullImageUrl(image);
  const reach = group_assigned ? "Assigned to whole group" : "Not assigned to whole group";
  return (
    <AdminDataRow
      leading={
        picture ? (
          <Picture source={picture} contentFit="contain" style={styles.picture} />
        ) : (
          <View style={[styles.picture, styles.none, { backgroundColor: theme.surfaceMuted }]}>
            <Txt kind="caption" color="textDim" align="center" allowFontScaling={false}>
              No image
            </Txt>
          </View>
        )
      }
      title={name ?? ""}
      detail={description}
      meta={`${reach} • ${holdersOf(badge).length} individual`}
      stackActions
      actions={
        <>
          <Button
            small
            variant="quiet"
            icon="pencil"
            label="Edit"
            accessibilityLabel={`Edit ${name}`}
            onPress={onEdit}
          />
          <Button
            small
            variant="secondary"
            label={group_assigned ? "Remove from group" : "Assign to group"}
            disabled={busy}
            onPress={() => onAssign(!group_assigned)}
          />
          <Button
            small
            variant="danger"
            icon="trash"
            label="Delete"
            accessibilityLabel={`Delete ${name}`}
            disabled={busy}
            onPress={onDelete}
          />
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  picture: { width: 48, height: 48 },
  none: { justifyContent: "center", paddingHorizontal: space.s, borderRadius: radius.s },
});
