import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import type { Id } from "@/api/address";
import type { NewListItem } from "@/api/records/songs";
import { errorText } from "@/lib/errors";
import { BottomSheet } from "@/ui/BottomSheet";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useAddToList, useCreateList, userListsQuery } from "../queries";
import { ListRow } from "./ListRow";
import { NewListBox } from "./NewListBox";
import { NewListRow } from "./NewListRow";

type SaveToListSheetProps = { visible: boolean; onClose: () => void; item: NewListItem };

/** Puts a chart into the player's own lists, or into a new one. */
export function SaveToListSheet({ visible, onClose, item }: SaveToListSheetProps) {
  const lists = useQuery({ ...userListsQuery(), enabled: visible });
  /** The open box for a new list. Each is another: a late answer to an earlier one leaves it alone. */
  const [box, setBox] = useState<symbol>();
  /** Done before the lists themselves can tell. */
  const [saved, setSaved] = useState<readonly Id[]>([]);
  const markSaved = (listId: Id) => setSaved((now) => [...now, listId]);
  const add = useAddToList(markSaved);
  const create = useCreateList(markSaved);

  const closeBox = () => {
    setBox(undefined);
    create.forget();
  };
  const close = () => {
    closeBox();
    setSaved([]);
    onClose();
  };

  return (
    <BottomSheet
      visible={visible}
      onClose={close}
      title="Save to list"
      maxHeight="80%"
      // Neither the open box nor what went wrong with it may lie below a long row of lists.
      footer={
        (box || add.error || create.error) && (
          <Column gap="m">
            {box && (
              <NewListBox
                busy={create.isPending}
                onCancel={closeBox}
                onSubmit={(name) =>
                  create.write({ name, item }, () =>
                    setBox((now) => (now === box ? undefined : now)),
                  )
                }
              />
            )}
            {add.error && <Notice text={errorText(add.error, "Failed to save")} />}
            {create.error && <Notice text={errorText(create.error, "Failed to create list")} />}
          </Column>
        )
      }
    >
      <QueryView
        query={lists}
        errorText="Could not load your lists."
        isEmpty={(answer) => !answer.lists?.length && !box}
        empty={<Txt color="textMuted">No lists yet — create one to start saving charts.</Txt>}
      >
        {(answer) =>
          answer.lists?.map((list) => (
            <ListRow
              key={list.id}
              list={list}
              done={saved.includes(list.id) || holds(list.items, item)}
              onPress={() => add.mutate({ listId: list.id, item })}
            />
          ))
        }
      </QueryView>
      {!box && <NewListRow onPress={() => setBox(Symbol())} />}
    </BottomSheet>
  );
}

const holds = (items: readonly NewListItem[] | undefined, { chartId }: NewListItem) =>
  !!items?.some((item) => String(item.chartId) === String(chartId));
