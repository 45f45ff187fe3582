import { StyleSheet, View } from "react-native";
import type { Id } from "@/api/address";
import type { GroupMember } from "@/api/records/adminGroups";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import { Avatar } from "@/ui/Avatar";
import { Button } from "@/ui/Button";
import type { SelectOption } from "@/ui/OptionSheet";
import { Select } from "@/ui/Select";

type GroupMemberRowProps = {
  member: GroupMember;
  /** The other groups. */
  groups: readonly SelectOption<Id>[];
  target: Id | undefined;
  busy: boolean;
  onTarget: (group: Id) => void;
  onMove: (group: Id) => void;
  onRemove: () => void;
};

export function GroupMemberRow(props: GroupMemberRowProps) {
  const { member, groups, target, busy, onTarget, onMove, onRemove } = props;
  const { username, avatar, joined_at } = member;
  return (
    <AdminDataRow
      leading={<Avatar image={avatar} letterOf={username ?? ""} size={36} />}
      title={`@${username}`}
      meta={`Joined ${formatAdminDate(joined_at)}`}
      stackActions
      actions={
        <>
          <View style={styles.select}>
            <Select placeholder="Move to…" options={groups} value={target} onChange={onTarget} />
          </View>
          <Button
            small
            variant="secondary"
            label="Move"
            accessibilityLabel={`Move @${username}`}
            disabled={busy || target === undefined}
            onPress={() => target !== undefined && onMove(target)}
          />
          <Button
            small
            variant="danger"
            icon="trash"
            label="Remove"
            accessibilityLabel={`Remove @${username}`}
            disabled={busy}
            onPress={onRemove}
          />
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ select: { flexGrow: 1, flexBasis: 120 } });
