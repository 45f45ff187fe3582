/*
 * Lists the groups with their member and badge counts, and lets an admin choose, edit or delete
 * one. Choosing and editing are separate: pressing a row reports its id to the parent, while the
 * edit action opens the group in the shared editor. Deletion asks first, then runs through the
 * "list" slot of writes, whose feedback appears above the rows.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import type { UserGroup } from "@/api/records/adminGroups";
import { adminApi } from "@/api/registry";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { confirmAdmin } from "@/kit/admin/confirmAdmin";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { RowActions } from "@/kit/admin/RowActions";
import type { RecordEditor } from "@/kit/admin/useRecordEditor";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { nameOf } from "./queries";
import type { GroupWrites } from "./useGroupWrites";

type GroupListProps = {
  query: UseQueryResult<UserGroup[]>;
  /**
   * Must be the very object held in the query's data, because rows are matched with ===. An equal
   * copy would leave no row marked as selected.
   */
  chosen: UserGroup | undefined;
  writes: GroupWrites;
  onChoose: (group: Id) => void;
  /**
   * Only these two are needed, so the parent can pass its whole editor whatever the type of its
   * form values.
   */
  editor: Pick<RecordEditor<UserGroup>, "open" | "remove">;
  onDeleted: (group: Id) => void;
};

const rowOf = (group: UserGroup) => ({
  title: nameOf(group),
  detail: group.description || "No description",
  meta: `${group.member_count ?? 0} members • ${group.badge_count ?? 0} badges`,
});

export function GroupList(props: GroupListProps) {
  const { query, chosen, writes, onChoose, editor, onDeleted } = props;
  const { run, feedback } = writes.in("list");
  // Returns before anything is sent if the question is declined.
  const remove = async (group: UserGroup) => {
    const question = `Delete “${nameOf(group)}”? Members will lose inherited permissions and group badge assignments.`;
    if (!(await confirmAdmin("Delete group", question))) return;
    // The parent's onDeleted goes in as a second argument, apart from the write itself, so that
    // the editor's own follow-up spread into the first isn't overwritten.
    run(
      {
        ...editor.remove(group, adminApi.groups.delete),
        done: "Group deleted.",
        failed: "Could not delete this group.",
      },
      () => onDeleted(group.id),
    );
  };
  return (
    <Card
      title="Groups"
      description={query.data && `${query.data.length} configured`}
      right={<RefreshButton query={query} />}
    >
      {feedback}
      <QueryView
        query={query}
        errorText="Could not load groups."
        empty={<AdminEmpty>No groups configured.</AdminEmpty>}
      >
        {(groups) => (
          <Column>
            <InTurn>
              {groups.map((group) => (
                <AdminDataRow
                  key={group.id}
                  {...rowOf(group)}
                  selected={group === chosen}
                  onPress={() => onChoose(group.id)}
                  stackActions
                  actions={
                    <RowActions
                      name={nameOf(group)}
                      busy={writes.busy}
                      onEdit={() => editor.open(group)}
                      onDelete={() => void remove(group)}
                    />
                  }
                />
              ))}
            </InTurn>
          </Column>
        )}
      </QueryView>
    </Card>
  );
}
