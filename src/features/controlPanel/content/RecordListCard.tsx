import type { UseQueryResult } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import { lookWhether } from "@/api/lostAnswers";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { confirmAsync } from "@/ui/dialogs";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";

type RecordListCardProps<Item> = {
  name: string;
  query: UseQueryResult<Item[]>;
  title: string;
  describe: (count: number) => string;
  empty: string;
  /** For failures without words of their own. */
  failed: string;
  toRow: (item: Item) => { title: string; detail: string; meta?: string | null };
  /** What the first button does, such as to pin. */
  toSwitch: (item: Item) => { label: string; changes: Partial<Item>; send: () => Promise<unknown> };
  remove: (id: Id) => Promise<unknown>;
  removeTitle: string;
  /** Shows the outcome of a write at once. */
  change: (by: (items: Item[]) => Item[]) => void;
  editedId?: Id;
  onEdit: (item: Item) => void;
};

/** What has been published, with all that can be done to it. */
export function RecordListCard<Item extends { id: Id; title?: string | null }>(
  props: RecordListCardProps<Item>,
) {
  const { query, failed, change } = props;
  const { busy, run, banner } = useAdminWrites(props.name);

  /** Tells after a lost answer whether the record has become what it should. */
  const lookAt = (id: Id, isDone: (item?: Item) => boolean) => () =>
    lookWhether<unknown>(
      async () => (await query.refetch({ throwOnError: true })).data,
      (items) => isDone((items as Item[]).find((each) => isSameId(each.id, id))),
    );

  async function remove({ id, title }: Item) {
    const isSure = await confirmAsync(props.removeTitle, `Delete “${title ?? ""}”?`, {
      confirmLabel: "Delete",
      destructive: true,
    });
    if (!isSure) return;
    run({
      send: () => props.remove(id),
      recover: lookAt(id, (now) => !now),
      done: "",
      failed,
      onSuccess: () => change((items) => items.filter((each) => each.id !== id)),
    });
  }

  const drawRow = (item: Item) => {
    const { label, changes, send } = props.toSwitch(item);
    const row = props.toRow(item);
    const named = (verb: string) => `${verb} “${item.title ?? ""}”`;
    return (
      <AdminDataRow
        {...row}
        stackActions
        selected={item.id === props.editedId}
        actions={
          <>
            <Button
              small
              variant="quiet"
              label={label}
              accessibilityLabel={named(label)}
              disabled={busy}
              onPress={() =>
                run({
                  send,
                  recover: lookAt(item.id, (now) => !!now && props.toSwitch(now).label !== label),
                  done: "",
                  failed,
                  onSuccess: () =>
                    change((items) =>
                      items.map((each) => (each.id === item.id ? { ...each, ...changes } : each)),
                    ),
                })
              }
            />
            <Button
              small
              variant="quiet"
              icon="pencil"
              label="Edit"
              accessibilityLabel={named("Edit")}
              onPress={() => props.onEdit(item)}
            />
            <Button
              small
              variant="danger"
              icon="trash"
              label="Delete"
              accessibilityLabel={named("Delete")}
              disabled={busy}
              onPress={() => void remove(item)}
            />
          </>
        }
      />
    );
  };
  return (
    <Card
      title={props.title}
      description={query.data && props.describe(query.data.length)}
      right={<RefreshButton query={query} />}
    >
      <AdminFeedback {...banner} />
      <QueryView query={query} empty={<AdminEmpty>{props.empty}</AdminEmpty>}>
        {(items) => (
          <Column>
            {items.map((item) => (
              <QuietBoundary key={item.id}>{drawRow(item)}</QuietBoundary>
            ))}
          </Column>
        )}
      </QueryView>
    </Card>
  );
}
