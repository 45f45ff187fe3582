import { useQuery } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { SongOfWeekPick } from "@/api/records/songOfWeek";
import { BottomSheet } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { QueryView } from "@/ui/QueryView";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { ErrorLine } from "@/ui/states";
import { ChartPicker, type ChartSearch } from "./ChartPicker";
import { ChosenChart } from "./ChosenChart";
import { catalogueQuery, useOwnPick, useSavePick } from "./queries";
import { usePickForm } from "./usePickForm";

type SongOfWeekComposerProps = {
  visible: boolean;
  /** The pick to edit. Without one, the player's own of this week is looked up. */
  existingPick?: SongOfWeekPick | null;
  onClose: () => void;
  /** Gets the service's answer. */
  onSaved?: (answer: unknown) => void;
};

const frame = {
  visible: true,
  eyebrow: "SONG OF THE WEEK",
  dim: 0.7,
  dismissOnBackdrop: false,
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
    <BottomSheet {...frame} onClose={rest.onClose}>
      <QueryView query={own} errorText="Could not look up your pick.">
        {() => null}
      </QueryView>
    </BottomSheet>
  );
}

type PickSheetProps = Pick<SongOfWeekComposerProps, "onClose" | "onSaved"> & {
  /** The player's pick of this week. */
  own: SongOfWeekPick | null;
  /** What to begin with when there is none. */
  shown?: SongOfWeekPick | null;
};

function PickSheet({ own, shown, onClose, onSaved }: PickSheetProps) {
  const pick = own ?? shown ?? null;
  const catalogue = useQuery(catalogueQuery());
  const [search, setSearch] = useState<ChartSearch>({ search: "", mode: "all" });
  const { form, change, forget } = usePickForm(pick);
  const save = useSavePick(own, forget);
  const { forgetError } = save;
  // biome-ignore lint/correctness/useExhaustiveDependencies: only what failed before the sheet was opened
  useEffect(forgetError, []);

  return (
    <BottomSheet
      {...frame}
      title={pick ? "Edit your pick" : "Pick this week’s song"}
      scroll={!!form.chart}
      onClose={onClose}
      footer={
        <Row gap="s" justify="flex-end" wrap>
          {save.error && (
            <View style={styles.error}>
              <ErrorLine error={save.error} fallback="Failed to save" />
            </View>
          )}
          <Row gap="s">
            <Button
              variant="text"
              label="Cancel"
              onPress={() => {
                forget(form);
                onClose();
              }}
            />
            <Button
              label={pick ? "Update pick" : "Save pick"}
              busy={save.isPending}
              disabled={!form.chart}
              onPress={() => save.write(form, onSaved)}
            />
          </Row>
        </Row>
      }
    >
      {form.chart ? (
        <ChosenChart chart={form.chart} form={form} onChange={change} />
      ) : (
        <ChartPicker
          catalogue={catalogue}
          last={search}
          onPick={(chart, by) => {
            setSearch(by);
            change({ chart });
          }}
        />
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  error: { flexGrow: 1, flexShrink: 1, flexBasis: 150, paddingRight: space.s },
});
