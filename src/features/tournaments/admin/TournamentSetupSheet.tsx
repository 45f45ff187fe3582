/*
 * Lets administrators edit a tournament's facts and phases in one sheet, for a new tournament as
 * for a stored one. A new one starts from a setup made once per opening; a stored one is read by
 * two queries and turned into a setup by `setupOf`. Both end in `SetupForm`, where `useSetup`
 * holds the edited values and does the saving. Saving first checks whether phases that have begun
 * would be removed, and asks before it goes on.
 */
import { useQuery } from "@tanstack/react-query";
import { type ReactNode, useState } from "react";
import { isSameId } from "@/api/address";
import type { Tournament, TournamentPhase } from "@/api/records/tournaments";
import { phaseLabel } from "@/kit/tournament/formats";
import { FormSheet } from "@/shell/FormSheet";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { BottomSheet } from "@/ui/BottomSheet";
import { Chip } from "@/ui/Chip";
import { DateField } from "@/ui/DateField";
import { confirmAction } from "@/ui/dialogs";
import { Field } from "@/ui/Field";
import { FieldFrame } from "@/ui/FieldFrame";
import { FieldPair } from "@/ui/FieldPair";
import { RefreshFailure } from "@/ui/QueryView";
import { Row } from "@/ui/Row";
import { SwitchRow } from "@/ui/SwitchRow";
import { LoadingState, Notice } from "@/ui/states";
import { phasesQuery, tournamentQuery } from "../queries";
import { PhaseList } from "./PhaseList";
import { newSetup, planSave, type Setup, setupOf, storedPart } from "./setup";
import { useSetup } from "./useSetup";

type TournamentSetupSheetProps = {
  visible: boolean;
  /** None for a new tournament. */
  tournamentId?: string;
  onClose: () => void;
  /** Called before `onClose`. */
  onSaved?: (tournament: Tournament) => void;
};

/** Where administrators create a tournament or change its setup. */
export const TournamentSetupSheet = ({ visible, ...rest }: TournamentSetupSheetProps) =>
  visible && <OpenSheet {...rest} />;

const frame = { eyebrow: "TOURNAMENT SETUP", maxHeight: "94%" } as const;

type OpenSheetProps = Omit<TournamentSetupSheetProps, "visible">;

function OpenSheet({ tournamentId, ...rest }: OpenSheetProps) {
  // The initializer runs once per mount, so later renders hand the form the same setup object and
  // not a new one with new phases.
  const [fresh] = useState(newSetup);
  if (tournamentId) return <StoredSetup tournamentId={tournamentId} {...rest} />;
  return (
    <SetupForm title="New tournament" saveLabel="Create tournament" stored={fresh} {...rest} />
  );
}

/**
 * The form appears only once both the tournament and its phases have been read. Without the
 * phases, a save would work from a setup that lacks them.
 */
function StoredSetup(props: OpenSheetProps & { tournamentId: string }) {
  const tournament = useQuery(tournamentQuery(props.tournamentId));
  // A colleague may start one meanwhile.
  const phases = useQuery({ ...phasesQuery(props.tournamentId), refetchInterval: 20_000 });
  // With a failed read, the sheet shows the failure alone and no loading state beside it.
  const canRead = !tournament.error && !phases.error;
  const title = "Edit setup";
  const failures = (
    <>
      <RefreshFailure query={tournament} />
      <RefreshFailure query={phases} />
    </>
  );
  // Tests the data and not the errors, so a failed poll leaves the form open on the last data read
  // and shows the failure inside it.
  if (tournament.data && phases.data) {
    // Made anew on each render, so `SetupForm` gets a new `stored` when a poll brings changes,
    // while the user's edits are held by `useSetup`.
    const stored = setupOf(tournament.data, phases.data);
    // Any status but PENDING counts as begun, so completed phases are covered along with the
    // active ones.
    const begun = phases.data.filter(({ status }) => status !== "PENDING");
    return (
      <SetupForm {...{ title, stored, begun, failures }} saveLabel="Save changes" {...props} />
    );
  }
  return (
    <BottomSheet {...frame} visible title={title} onClose={props.onClose}>
      {failures}
      {canRead && <LoadingState />}
    </BottomSheet>
  );
}

type SetupFormProps = OpenSheetProps & {
  title: string;
  saveLabel: string;
  stored: Setup;
  /** The phases that have matches by now. */
  begun?: readonly TournamentPhase[];
  failures?: ReactNode;
};

function SetupForm(props: SetupFormProps) {
  const { tournamentId, stored, begun = [], failures, onClose, onSaved, ...sheet } = props;
  const form = useSetup(stored, tournamentId);
  const { name, phases, removed, known } = form.values;
  // Text on what a new tournament has stored so far. It is left out for an existing tournament and
  // during a save, when the count would still be moving.
  const left = !tournamentId && !form.isSaving && storedPart(form.values, true);
  // Whoever discards the rest can go on with it on the tournament's page.
  const close = () => {
    // The sheet closes before the tournament's page opens. `left` alone isn't enough for that: the
    // path needs the id the server gave.
    onClose();
    if (left && known.tournamentId) openPath(links.tournament(known.tournamentId));
  };
  // Stands in for `form.save` in the form given to `FormSheet`, so the button there passes through
  // this check. With nothing to lose it saves at once; otherwise saving waits for the
  // confirmation, and cancelling sends nothing.
  const save = () => {
    const removal = planSave(form.values).removed;
    // Removing a phase that is still PENDING needs no question, so only those that have begun are
    // looked for among the planned removals.
    const lost = begun.filter(({ id }) => removal.some((each) => isSameId(each.id, id)));
    if (!lost.length) return form.save();
    // Two phases read as “Pools” and “Best 15”; a third is joined by another "and".
    const names = lost.map((phase) => `“${phaseLabel(phase)}”`).join(" and ");
    confirmAction(
      "Delete results?",
      `This removes ${names}, with all matches and results. It cannot be undone.`,
      form.save,
      { confirmLabel: "Delete and save", destructive: true },
    );
  };
  return (
    <FormSheet
      {...frame}
      {...sheet}
      onClose={close}
      form={{ ...form, save }}
      canSave={!!name.trim() && phases.length > 0}
      onSaved={({ tournament }) => onSaved?.(tournament)}
    >
      {left && <Notice text={`${left} Save again to go on with it.`} />}
      <Facts form={form} />
      <PhaseList
        phases={phases}
        onChange={(changed) => form.edit({ phases: changed })}
        onRemove={({ _key }) =>
          form.edit({
            phases: phases.filter((phase) => phase._key !== _key),
            removed: [...removed, _key],
          })
        }
      />
      {failures}
    </FormSheet>
  );
}

function Facts({ form }: { form: ReturnType<typeof useSetup> }) {
  // `hasSteamLink` matters to the hint only with the Phoenix 2 roster chosen, as the switch is
  // hidden otherwise. Going back to all songs leaves its value as it was.
  const { isPhoenix2Only, hasSteamLink } = form.values;
  return (
    <>
      <Field
        label="NAME"
        placeholder="e.g. Spring Showdown 2026"
        maxLength={120}
        autoCapitalize="words"
        {...form.bind("name")}
      />
      <FieldPair>
        <DateField label="DATE" calendar {...form.bind("date")} />
        <Field
          label="LOCATION"
          placeholder="Venue or city"
          autoCapitalize="words"
          {...form.bind("location")}
        />
      </FieldPair>
      <FieldFrame label="SONG ROSTER">
        <Row wrap gap="s">
          <Chip
            label="All songs"
            active={!isPhoenix2Only}
            onPress={() => form.edit({ isPhoenix2Only: false })}
          />
          <Chip
            label="Phoenix 2 only"
            active={isPhoenix2Only}
            onPress={() => form.edit({ isPhoenix2Only: true })}
          />
        </Row>
        {isPhoenix2Only && (
          <SwitchRow
            label="Include Steam Link exclusives"
            hint={
              hasSteamLink
                ? "Draws from all 29 Phoenix 2 songs."
                : "Draws from the 19 arcade Phoenix 2 songs. Turn on only if this venue has a Steam Link."
            }
            {...form.toggle("hasSteamLink")}
          />
        )}
      </FieldFrame>
    </>
  );
}
