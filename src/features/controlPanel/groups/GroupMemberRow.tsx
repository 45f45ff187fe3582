/*
 * Shows one member of a group with the date they joined and the controls to move or remove them.
 * The row holds only the choice of target group; the moving and removing are done by the parent's
 * callbacks. A move takes two steps, choosing a group and then pressing Move, so a slip in the
 * select changes nothing by itself.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Id } from "@/api/address";
import type { GroupMember } from "@/api/records/adminGroups";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import { authorName } from "@/kit/people/authorName";
import { Avatar } from "@/ui/Avatar";
import { Button } from "@/ui/Button";
import type { SelectOption } from "@/ui/OptionSheet";
import { Row } from "@/ui/Row";
import { Select } from "@/ui/Select";

type GroupMemberRowProps = {
  member: GroupMember;
  /** The other groups. */
  groups: readonly SelectOption<Id>[];
  busy: boolean;
  /**
   * Called with the id of a group that is in the list at that moment.
   */
  onMove: (group: Id) => void;
  onRemove: () => void;
};

export function GroupMemberRow({ member, groups, busy, onMove, onRemove }: GroupMemberRowProps) {
  const { username, avatar, joined_at } = member;
  const [chosen, choose] = useState<Id>();
  // Looked up from the options at each render instead of trusting the stored id. If the chosen
  // group disappears from the list, the target becomes undefined and Move is disabled again.
  const target = groups.find(({ value }) => value === chosen);
  return (
    <AdminDataRow
      leading={<Avatar image={avatar} letterOf={username || "?"} size={36} />}
      title={authorName(username)}
      meta={`Joined ${formatAdminDate(joined_at)}`}
      stackActions
      actions={
        <>
          <View style={styles.select}>
            <Select placeholder="Move to…" options={groups} value={chosen} onChange={choose} />
          </View>
          {/* Together: a narrow phone leaves the choice a line of its own. */}
          <Row gap="s">
            <Button
              small
              variant="secondary"
              label="Move"
              accessibilityLabel={`Move ${authorName(username)}`}
              disabled={busy || !target}
              onPress={() => target && onMove(target.value)}
            />
            <Button
              small
              variant="danger"
              icon="trash"
              label="Remove"
              accessibilityLabel={`Remove ${authorName(username)}`}
              disabled={busy}
              onPress={onRemove}
            />
          </Row>
        </>
      }
    />
  );
}

/**
 * The select asks for 150 and grows into what is left of its line.
 */
const styles = StyleSheet.create({ select: { flexGrow: 1, flexBasis: 150 } });
