/*
 * Lets a player put together one new pair and send it. The draft lives outside the component, in
 * useUnsentShoe, and its parts change through one function, so that it survives closing the sheet.
 * The search words and the state of the request belong to OpenSheet, which is mounted only while
 * the sheet is visible, and are gone when it closes. A chosen catalogue entry takes the place of
 * the search and the typed fields.
 */
import { useState } from "react";
import { errorText } from "@/lib/errors";
import { BottomSheet } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { Column } from "@/ui/Row";
import { SwitchRow } from "@/ui/SwitchRow";
import { Notice } from "@/ui/states";
import { usePicking } from "../photos/usePicking";
import { CatalogSearch } from "./CatalogSearch";
import { ChosenShoe } from "./ChosenShoe";
import { isComplete, type ShoeDraft, type UnsentShoe } from "./newShoe";
import { PhotoRow } from "./PhotoRow";
import { useAddShoe, useUnsentShoe } from "./queries";
import { TypedShoe } from "./TypedShoe";

type AddShoeSheetProps = {
  visible: boolean;
  /** Whether the player already has a current pair. */
  hasCurrentShoe: boolean;
  onClose: () => void;
  /**
   * Called after a successful addition. The sheet doesn't call onClose then, so hiding it is up to
   * the owner.
   */
  onAdded: () => void;
};

/** Adds a pair to the player's own cabinet, from the catalogue or typed by hand. */
export const AddShoeSheet = ({ visible, ...rest }: AddShoeSheetProps) =>
  visible && <OpenSheet {...rest} />;

function OpenSheet({ hasCurrentShoe, onClose, onAdded }: Omit<AddShoeSheetProps, "visible">) {
  const [words, setWords] = useState("");
  const [unsent, setUnsent] = useUnsentShoe();
  const { write, isPending, error, editing } = useAddShoe();
  // Merges the part into the latest draft and leaves the other parts as the same objects. The
  // success handler of useAddShoe compares chosen and typed by identity, so they mustn't be copied
  // here without need.
  const change = editing((part: Partial<UnsentShoe>) => setUnsent((now) => ({ ...now, ...part })));
  // The cabinet may load while the sheet is open.
  const draft: ShoeDraft = { ...unsent, isCurrent: unsent.isCurrent ?? !hasCurrentShoe };
  // While isCurrent is undefined, the switch follows the cabinet: without a current pair it is on.
  // A false set by the player stays, as ?? replaces only a missing value.
  const { chosen, typed, isCurrent, photo } = draft;
  const picking = usePicking();
  // Sends the draft with isCurrent filled in, so an untouched switch is sent as it is shown.
  const submitShoe = () => write(draft, () => onAdded());

  return (
    <BottomSheet
      visible
      onClose={onClose}
      title="Add a shoe"
      maxHeight="92%"
      rests={isPending}
      footer={
        <Column gap="s">
          {error && <Notice text={errorText(error, "Failed to add shoe")} />}
          <Button
            block
            label="ADD TO CABINET"
            busy={isPending}
            disabled={picking.isPicking || !isComplete(draft)}
            onPress={submitShoe}
          />
        </Column>
      }
    >
      {chosen ? (
        <ChosenShoe shoe={chosen} onChange={() => change({ chosen: undefined })} />
      ) : (
        <>
          <CatalogSearch
            words={words}
            onChangeWords={setWords}
            onChoose={(shoe) => change({ chosen: shoe })}
          />
          <TypedShoe typed={typed} onChange={(next) => change({ typed: next })} />
        </>
      )}
      <PhotoRow {...{ photo, chosen, picking }} onChange={(picked) => change({ photo: picked })} />
      <SwitchRow
        label="Set as current pair"
        hint={
          hasCurrentShoe
            ? "Your existing current pair will be moved to available."
            : "This will be your first current pair."
        }
        on={isCurrent}
        onChange={(on) => change({ isCurrent: on })}
      />
    </BottomSheet>
  );
}
