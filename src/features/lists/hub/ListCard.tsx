import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { SongList } from "@/api/records/lists";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { plural } from "@/lib/labels";
import { links } from "@/shell/links";
import { confirmAction } from "@/ui/dialogs";
import { ProgressBar } from "@/ui/ProgressBar";
import { space } from "@/ui/scale";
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
  const name = list.name || "Untitled list";
  const [dialog, setDialog] = useState<"rename" | "clone">();
  const deletion = useDeleteList(list);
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
        {items.length > 0 && <Jackets list={list} />}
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

/** The first charts, as many as fit side by side. */
const Jackets = ({ list }: ListProps) => (
  <View style={styles.jackets}>
    {list.items.slice(0, 5).map(({ id, jacketUrl, mode, level }) => (
      <ChartJacket isSilent key={id} jacketUrl={jacketUrl} mode={mode} level={level} />
    ))}
  </View>
);

function Progress({ list }: ListProps) {
  const { done, total, pct } = listProgress(list);
  return (
    <>
      {total > 0 && <ProgressBar value={pct} max={100} color={progressColor(pct)} height={5} />}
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
    </>
  );
}

const styles = StyleSheet.create({
  // One row: what doesn't fit wraps out of sight. The badges hang over the corners, with a shadow.
  jackets: {
    flexDirection: "row",
    flexWrap: "wrap",
    columnGap: space.s,
    rowGap: space.l,
    height: 60,
    marginBottom: -space.xs,
    overflow: "hidden",
  },
});
