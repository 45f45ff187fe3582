/*
 * Shows a player's shoe cabinet with its totals and lets the owner add, wear, retire and delete
 * pairs. `ShoesTab` loads the cabinet and holds whether the add sheet is open, and `Cabinet` sends
 * the changes through `useChangeShoe`. Ownership travels as `onAdd`: it is undefined for visitors,
 * and then neither the add buttons nor the row actions are drawn.
 */
import { useState } from "react";
import type { CabinetShoe, ShoeCabinet } from "@/api/records/shoes";
import { AddShoeSheet } from "@/kit/shoes/AddShoeSheet";
import { fmtNum } from "@/lib/figures";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { chooseAction, confirmAction } from "@/ui/dialogs";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Row } from "@/ui/Row";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { EmptyCard } from "../EmptyCard";
import type { ProfilePage } from "../profilePage";
import { CabinetRow } from "./CabinetRow";
import { compareShoeStatus, shoeName, withCurrent } from "./cabinet";
import { cabinetQuery, useChangeShoe } from "./queries";

/** The player's pairs, and how far they have carried them. */
export function ShoesTab({ player, isOwn }: ProfilePage) {
  const cabinet = usePageQuery(cabinetQuery(player.id));
  // Kept up here, with the sheet beside the `QueryView`, because both the empty and the filled
  // cabinet open the same sheet. Closing it and having added a pair end in the same way.
  const [isAdding, setAdding] = useState(false);
  const add = () => setAdding(true);
  const done = () => setAdding(false);
  return (
    <>
      <QueryView
        query={cabinet}
        errorText="Could not load the shoes."
        isEmpty={({ shoes }) => shoes.length === 0}
        empty={<Empty onAdd={isOwn ? add : undefined} />}
      >
        {(loaded) => <Cabinet cabinet={loaded} owner={player.id} onAdd={isOwn ? add : undefined} />}
      </QueryView>
      <AddShoeSheet
        visible={isAdding}
        hasCurrentShoe={!!cabinet.data?.active_shoe_id}
        onClose={done}
        onAdded={done}
      />
    </>
  );
}

/** Only owners can add pairs, and change them. */
type AddProps = { onAdd: (() => void) | undefined };

/**
 * Visitors get the text alone, owners also the button for a first pair.
 */
const Empty = ({ onAdd }: AddProps) => (
  <EmptyCard text="No shoes added yet">
    {onAdd && <Button large label="＋ Add your first pair" onPress={onAdd} />}
  </EmptyCard>
);

function Cabinet({ cabinet, owner, onAdd }: AddProps & { cabinet: ShoeCabinet; owner: string }) {
  // While a "wear" is pending, the list is derived from the loaded cabinet with `input.id` as the
  // current pair. If the write fails, `isPending` ends and the loaded cabinet shows again, with
  // the error above the list. Retiring and deleting are not shown ahead of the answer.
  const { write, isPending, input, error } = useChangeShoe(owner);
  // At once, and without a change to the cabinet that a failure would have to take back.
  const { shoes } =
    isPending && input?.change === "wear" ? withCurrent(cabinet, input.id) : cabinet;
  const wear = ({ id }: CabinetShoe) => write({ id, change: "wear" });

  // Builds the menu from the state of the pair. A worn pair gets Retire, Delete and Cancel, a
  // retired one Delete and Cancel, and any other pair gets Wear as well as all of these.
  function openActions(shoe: CabinetShoe) {
    const { id, is_current, retired_at } = shoe;
    // The fallback covers a pair whose name comes out empty, so that the questions below still
    // read as sentences.
    const name = shoeName(shoe) || "this shoe";
    // Retiring and deleting pass through a confirmation, and the write sits in its callback, so
    // choosing the menu entry alone changes nothing. Wearing is written at once.
    const retire = () =>
      confirmAction(
        "Retire shoe?",
        `“${name}” will be marked as retired. You can still see it in the cabinet for history.`,
        () => write({ id, change: "retire" }),
        { confirmLabel: "Retire", destructive: true },
      );
    const remove = () =>
      confirmAction(
        "Delete shoe?",
        `“${name}” will be removed from your cabinet permanently. Past plays linked to it will lose the connection.`,
        () => write({ id, change: "delete" }),
        { confirmLabel: "Delete", destructive: true },
      );
    chooseAction(name, [
      ...(retired_at || is_current ? [] : [{ text: "Wear", onPress: () => wear(shoe) }]),
      ...(retired_at ? [] : [{ text: "Retire", style: "destructive" as const, onPress: retire }]),
      { text: "Delete", style: "destructive", onPress: remove },
      { text: "Cancel", style: "cancel" },
    ]);
  }

  // The pairs are copied before sorting because `sort` works in place and would reorder the array
  // held in the query's cache. Each row has its own boundary, so an error while drawing one pair
  // is kept apart from the others.
  return (
    <>
      <StatGrid>
        <StatTile label="SONGS" value={fmtNum(cabinet.lifetime_songs)} />
        <StatTile label="STEPS" value={fmtNum(cabinet.lifetime_steps)} />
      </StatGrid>
      <Row justify="space-between">
        <Txt kind="eyebrow" color="accent" role="heading">
          CABINET
        </Txt>
        {onAdd && <Button small variant="quiet" label="＋ ADD" onPress={onAdd} />}
      </Row>
      {error && <ErrorLine error={error} fallback="Could not change the shoe." />}
      <Card padded={false}>
        {[...shoes].sort(compareShoeStatus).map((shoe) => (
          <QuietBoundary key={String(shoe.id)}>
            <CabinetRow shoe={shoe} own={onAdd && { wear, openActions }} />
          </QuietBoundary>
        ))}
      </Card>
    </>
  );
}
