/*
 * Shows one of the player's own lists as a card with its progress, and offers to rename, clone or
 * delete it. Renaming and cloning go through one dialog, whose purpose is the card's only state.
 * Deleting asks for confirmation first, and the pending write then shows on the trash button.
 */
import { useState } from "react";
import type { SongList } from "@/api/records/lists";
import { plural } from "@/lib/labels";
import { links } from "@/shell/links";
import { confirmAction } from "@/ui/dialogs";
import { ProgressBar } from "@/ui/ProgressBar";
import { Txt } from "@/ui/Txt";
import { ListNameDialog } from "../ListNameDialog";
import { Percent } from "../Percent";
import { listProgress, progressColor } from "../progress";
import { useDeleteList } from "../queries";
import { exampleNames } from "./CreateListDialog";
import { Figure, HubCard } from "./HubCard";

type ListProps = { list: SongList };

export function ListCard({ list }: ListProps) {
  const { items } = list;
  // An empty name gets the fallback as well as a missing one. The result also goes into the button
  // labels, which tells the buttons of different cards apart for a screen reader.
  const name = list.name || "Untitled list";
  // One value for both dialogs, so that they can't be open together; undefined means that none is.
  const [dialog, setDialog] = useState<"rename" | "clone">();
  const deletion = useDeleteList(list);
  // Nothing is written until the confirmation calls back. The message gives the number of charts
  // that go with the list.
  const askToDelete = () =>
    confirmAction(
      "Delete list?",
      `“${name}” will be permanently removed along with its ${plural(items.length, "chart")}.`,
      () => deletion.write(),
      { confirmLabel: "Delete", destructive: true },
    );
  return (
    <>
      <HubCard
        name={name}
        path={links.list(list.id)}
        buttons={[
          {
            icon: "square.and.pencil",
            label: `Rename list ${name}`,
            onPress: () => setDialog("rename"),
          },
          { icon: "doc.on.doc", label: `Clone list ${name}`, onPress: () => setDialog("clone") },
          {
            icon: "trash",
            label: `Delete list ${name}`,
            color: "danger",
            busy: deletion.isPending,
            onPress: askToDelete,
          },
        ]}
      >
        <Progress list={list} />
      </HubCard>
      {dialog && (
        <ListNameDialog
          list={list}
          purpose={dialog}
          placeholder={dialog === "rename" ? exampleNames : "New list name"}
          onClose={() => setDialog(undefined)}
        />
      )}
    </>
  );
}

/**
 * The line and the bar below the name. An empty list shows just "0 charts": without a total there
 * is no share to speak of, so the done count, the percentage and the bar are left out.
 */
function Progress({ list }: ListProps) {
  const { done, total, pct } = listProgress(list);
  return (
    <>
      <Txt kind="small" color="textMuted" tabular>
        <Figure>{total}</Figure>
        {total === 1 ? " chart" : " charts"}
        {total > 0 && (
          <>
            {" · "}
            <Figure>{done}</Figure>
            {" done · "}
            <Percent pct={pct} />
          </>
        )}
      </Txt>
      {total > 0 && <ProgressBar value={pct} max={100} color={progressColor(pct)} height={5} />}
    </>
  );
}
