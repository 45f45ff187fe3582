/*
 * Shows the viewer's lists in a bottom sheet, one row each, for saving one chart. `isCreating`
 * decides where a new list starts: while false a row offers it under the lists, while true that
 * row gives way to the name box in the footer. The empty state is held back too while the box is
 * open.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import type { NewListItem } from "@/api/records/lists";
import { NewListRow } from "@/kit/lists/NewListRow";
import { userListsQuery } from "@/kit/lists/queries";
import { BottomSheet } from "@/ui/BottomSheet";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { EmptyState } from "@/ui/states";
import { ListRow } from "./ListRow";
import { NewListBox } from "./NewListBox";

type SaveToListSheetProps = { visible: boolean; onClose: () => void; item: NewListItem };

/** Saves a chart to the player's own lists, or to a new one. */
export function SaveToListSheet({ visible, onClose, item }: SaveToListSheetProps) {
  // A hidden sheet requests nothing; the lists are fetched once it is shown.
  const lists = useQuery({ ...userListsQuery(), enabled: visible });
  const [isCreating, setIsCreating] = useState(false);
  const closeBox = () => setIsCreating(false);
  // The flag lives outside the sheet's content, so without the reset a sheet that stays mounted
  // would reopen with the name box showing.
  const close = () => {
    closeBox();
    onClose();
  };
  return (
    <BottomSheet
      visible={visible}
      onClose={close}
      title="Save to list"
      maxHeight="80%"
      // Always in view, however many lists there are.
      footer={isCreating && <NewListBox item={item} onClose={closeBox} />}
    >
      <QueryView
        query={lists}
        errorText="Could not load your lists."
        isEmpty={(response) => !response.lists.length && !isCreating}
        empty={<EmptyState title="No lists yet — create one to start saving charts." />}
      >
        {(response) => (
          <InTurn>
            {response.lists.map((list) => (
              <ListRow key={list.id} list={list} item={item} />
            ))}
          </InTurn>
        )}
      </QueryView>
      {!isCreating && <NewListRow onPress={() => setIsCreating(true)} />}
    </BottomSheet>
  );
}
