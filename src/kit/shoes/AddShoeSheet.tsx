import { useState } from "react";
import { errorText } from "@/lib/errors";
import type { PickedImage } from "@/platform/images";
import { BottomSheet } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { Column } from "@/ui/Row";
import { SwitchRow } from "@/ui/SwitchRow";
import { Notice } from "@/ui/states";
import { CatalogSearch } from "./CatalogSearch";
import { ChosenShoe } from "./ChosenShoe";
import { isComplete, type ShoeDraft } from "./newShoe";
import { PhotoRow } from "./PhotoRow";
import { useAddShoe } from "./queries";
import { TypedShoe } from "./TypedShoe";

type AddShoeSheetProps = {
  visible: boolean;
  /** Whether the player already has a current pair. */
  hasCurrentShoe: boolean;
  onClose: () => void;
  onAdded: () => void;
};

/** Adds a pair to the player's own cabinet, from the catalogue or typed by hand. */
export const AddShoeSheet = ({ visible, ...rest }: AddShoeSheetProps) =>
  // Mounted anew each time, so that it starts empty.
  visible && <OpenSheet {...rest} />;

function OpenSheet({ hasCurrentShoe, onClose, onAdded }: Omit<AddShoeSheetProps, "visible">) {
  const [words, setWords] = useState("");
  const [chosen, setChosen] = useState<ShoeDraft["chosen"]>();
  const [typed, setTyped] = useState<ShoeDraft["typed"]>({ make: "", model: "", colorway: "" });
  const [photo, setPhoto] = useState<PickedImage>();
  const [isCurrent, setCurrent] = useSwitch(!hasCurrentShoe);
  const { write, isPending, error } = useAddShoe();
  const draft: ShoeDraft = { chosen, typed, isCurrent, photo };
  const submitShoe = () => write(draft, () => onAdded());

  return (
    <BottomSheet
      visible
      onClose={onClose}
      title="Add a shoe"
      maxHeight="92%"
      footer={
        <Column gap="s">
          {error && <Notice text={errorText(error, "Failed to add shoe")} />}
          <Button
            block
            label="ADD TO CABINET"
            busy={isPending}
            disabled={!isComplete(draft)}
            onPress={submitShoe}
          />
        </Column>
      }
    >
      {chosen ? (
        <ChosenShoe shoe={chosen} onChange={() => setChosen(undefined)} />
      ) : (
        <>
          <CatalogSearch words={words} onChangeWords={setWords} onChoose={setChosen} />
          <TypedShoe typed={typed} onChange={setTyped} />
        </>
      )}
      <PhotoRow photo={photo} chosen={chosen} onChange={setPhoto} />
      <SwitchRow
        label="Set as current pair"
        hint={
          hasCurrentShoe
            ? "Your existing current pair will be moved to available."
            : "This will be your first current pair."
        }
        on={isCurrent}
        onChange={setCurrent}
      />
    </BottomSheet>
  );
}

/** Resets to the proposed state when that changes, since the cabinet may load while the sheet is open. */
function useSwitch(proposed: boolean) {
  const [on, setOn] = useState(proposed);
  const [known, setKnown] = useState(proposed);
  if (known !== proposed) {
    setKnown(proposed);
    setOn(proposed);
  }
  return [on, setOn] as const;
}
