/*
 * Lists the published records and lets an admin switch, edit or delete each one. Switching and
 * deleting run through this card's own `useAdminWrites`, so their messages stand here, while
 * editing hands the record to the form through the shared `editor`. The caller supplies the row's
 * words and the calls to the service, which keeps the list independent of the kind of record. A
 * row rests while the form is saving that same record, but the other rows can still be used.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import type { ReactNode } from "react";
import type { Id } from "@/api/address";
import { lookForChanged } from "@/api/lostAnswers";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { confirmAdmin } from "@/kit/admin/confirmAdmin";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { RowActions } from "@/kit/admin/RowActions";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import type { Listed, RecordEditor } from "@/kit/admin/useRecordEditor";
import { cutText } from "@/lib/labels";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Rest } from "@/ui/Rest";
import { Column } from "@/ui/Row";
import { useIsWriting } from "@/ui/useWrite";

type RecordListCardProps<Item extends Listed> = {
  name: string;
  /**
   * Only these members are needed: `name` finds the form's running save, `item` marks the selected
   * row, and the rest change or open records.
   */
  editor: Pick<RecordEditor<Item>, "name" | "item" | "open" | "changeOne" | "remove">;
  query: UseQueryResult<Item[]>;
  /** Asks the service itself. */
  read: () => Promise<Item[]>;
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
};

/** What has been published, with all that can be done to it. */
export function RecordListCard<Item extends Listed>(props: RecordListCardProps<Item>) {
  const { editor, query, failed } = props;
  const { busy, run, banner } = useAdminWrites(props.name);

  // Nothing is sent until the question has been confirmed. `failed` stands after the spread, so it
  // replaces one that `editor.remove` might bring along.
  async function remove(item: Item, name: string) {
    const isSure = await confirmAdmin(props.removeTitle, `Delete ${name}?`);
    if (!isSure) return;
    run({ ...editor.remove(item, props.remove), failed });
  }

  // The spoken name uses `item.title` and not the row's title, which may have "Pinned" in front.
  // So a pinned “Closed today” is still called “Closed today” by its buttons, and without a title
  // the name is cut from the detail.
  const drawRow = (item: Item) => {
    const { label, changes, send } = props.toSwitch(item);
    const row = props.toRow(item);
    // Old ones may be without a title.
    const name = `“${item.title || cutText(row.detail, 60) || "Untitled"}”`;
    return (
      <AdminDataRow
        {...row}
        stackActions
        selected={item.id === editor.item?.id}
        actions={
          <>
            <Button
              small
              variant="quiet"
              label={label}
              accessibilityLabel={`${label} ${name}`}
              disabled={busy}
              onPress={() =>
                run<unknown>({
                  send,
                  what: [label, item.id],
                  // Used to find out whether a switch took effect when its answer was lost. If the
                  // button said "Pin" and the record read afterwards gives "Unpin", the labels
                  // differ and the switch counts as done. This works only while `toSwitch` gives
                  // different labels before and after.
                  recover: () =>
                    lookForChanged(
                      props.read,
                      item.id,
                      (now) => props.toSwitch(now).label !== label,
                    ),
                  failed,
                  // Passes on the changed fields alone, so the editor can adjust this record
                  // without getting a whole new one.
                  onSuccess: () => editor.changeOne(item.id, changes),
                })
              }
            />
            <RowActions
              name={name}
              busy={busy}
              onEdit={() => editor.open(item)}
              onDelete={() => void remove(item, name)}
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
            <InTurn>
              {items.map((item) => (
                <ListedRecord key={item.id} form={editor.name} id={item.id}>
                  {drawRow(item)}
                </ListedRecord>
              ))}
            </InTurn>
          </Column>
        )}
      </QueryView>
    </Card>
  );
}

/**
 * `form` has to be the editor's name, not this list's, because the wait is for the form's save of
 * the record with this `id`.
 */
type ListedRecordProps = { form: string; id: Id; children: ReactNode };

/** A save sends all of the record, and would undo what is changed here meanwhile. */
const ListedRecord = ({ form, id, children }: ListedRecordProps) => (
  <Rest when={useIsWriting(form, id)}>{children}</Rest>
);
