import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import type { SongOfWeekPick } from "@/api/records/songOfWeek";
import { FormSheet } from "@/shell/FormSheet";
import { BottomSheet } from "@/ui/BottomSheet";
import { QueryView } from "@/ui/QueryView";
import { ChartPicker, type ChartSearch } from "./ChartPicker";
import { ChosenChart } from "./ChosenChart";
import { catalogueQuery, useOwnPick } from "./queries";
import { usePickForm } from "./usePickForm";

type SongOfWeekComposerProps = {
  visible: boolean;
  /** The pick to edit. Without one, the player's own of this week is looked up. */
  existingPick?: SongOfWeekPick | null;
  onClose: () => void;
};

const frame = {
  eyebrow: "SONG OF THE WEEK",
  dim: 0.7,
  maxHeight: "92%",
} as const;

/** The sheet in which players choose their song of the week, or change it. */
export function SongOfWeekComposer({ visible, ...props }: SongOfWeekComposerProps) {
  return visible && <OpenComposer {...props} />;
}

/** Asks first: an empty form would replace a pick that nobody has read yet. */
function OpenComposer({ existingPick, ...rest }: Omit<SongOfWeekComposerProps, "visible">) {
  const own = useOwnPick();
  const isKnown = own.data !== undefined;
  const [begun, setBegun] = useState(isKnown);
  if (isKnown && !begun) setBegun(true);
  if (begun) return <PickSheet own={own.data ?? null} shown={existingPick} {...rest} />;
  return (
    <BottomSheet {...frame} visible dismissOnBackdrop={false} onClose={rest.onClose}>
      <QueryView query={own} errorText="Could not look up your pick.">
        {() => null}
      </QueryView>
    </BottomSheet>
  );
}

type PickSheetProps = Pick<SongOfWeekComposerProps, "onClose"> & {
  /** The player's pick of this week. */
  own: SongOfWeekPick | null;
  /** What to begin with when there is none. */
  shown?: SongOfWeekPick | null;
};

function PickSheet({ own, shown, onClose }: PickSheetProps) {
  const isEdit = !!(own ?? shown);
  const catalogue = useQuery(catalogueQuery());
  const [search, setSearch] = useState<ChartSearch>({ search: "", mode: "all" });
  const form = usePickForm(own, shown);
  const { chart } = form.values;
  return (
    <FormSheet
      {...frame}
      form={form}
      title={isEdit ? "Edit your pick" : "Pick this week’s song"}
      saveLabel={isEdit ? "Update pick" : "Save pick"}
      canSave={!!chart}
      scroll={!!chart}
      onClose={onClose}
    >
      {chart ? (
        <ChosenChart chart={chart} form={form} />
      ) : (
        <ChartPicker
          catalogue={catalogue}
          last={search}
          onPick={(picked, by) => {
            setSearch(by);
            form.edit({ chart: picked });
          }}
        />
      )}
    </FormSheet>
  );
}
