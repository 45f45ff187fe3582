import { useEffect, useState } from "react";
import type { Tournament } from "@/api/records/tournaments";
import { errorText } from "@/lib/errors";
import { BottomSheet } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { Chip } from "@/ui/Chip";
import { DateField } from "@/ui/DateField";
import { confirmAction } from "@/ui/dialogs";
import { Field } from "@/ui/Field";
import { FieldFrame } from "@/ui/FieldFrame";
import { RefreshFailure } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { SwitchRow } from "@/ui/SwitchRow";
import { LoadingState, Notice } from "@/ui/states";
import { PhaseList } from "./PhaseList";
import type { Setup } from "./setup";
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

function OpenSheet({ tournamentId, onClose, onSaved }: Omit<TournamentSetupSheetProps, "visible">) {
  const { setup, change, saving, error, ...form } = useSetup(tournamentId);

  // Opened again while it was being saved: it ends with that save, or the emptied form would look like lost work.
  const [isResumed] = useState(saving);
  const isSaved = isResumed && !saving && !form.hasChanges;
  useEffect(() => {
    if (isSaved) onClose();
  }, [isSaved, onClose]);

  const leave = () => {
    // A save that is still running may need its draft again.
    if (!saving) form.discard();
    onClose();
  };
  const close = () => {
    if (saving || !form.hasChanges) return leave();
    confirmAction("Discard changes?", "This setup has not been saved.", leave, {
      confirmLabel: "Discard",
      destructive: true,
    });
  };
  const save = () =>
    form.save((tournament) => {
      onSaved?.(tournament);
      onClose();
    });

  return (
    <BottomSheet
      visible
      onClose={close}
      dismissOnBackdrop={false}
      eyebrow="TOURNAMENT SETUP"
      title={tournamentId ? "Edit setup" : "New tournament"}
      maxHeight="94%"
      footer={
        <Row gap="s">
          <Button variant="secondary" label="Cancel" onPress={close} />
          <Column fill>
            <Button
              label={tournamentId ? "Save changes" : "Create tournament"}
              disabled={!form.canSave}
              busy={saving}
              onPress={save}
            />
          </Column>
        </Row>
      }
    >
      <RefreshFailure query={form.tournament} />
      <RefreshFailure query={form.phases} />
      {setup && (
        <>
          <Facts setup={setup} onChange={change} />
          <PhaseList phases={setup.phases} onChange={(phases) => change({ phases })} />
        </>
      )}
      {!setup && form.canRead && <LoadingState />}
      {error && !saving && <Notice text={errorText(error, "Failed to save")} />}
    </BottomSheet>
  );
}

type FactsProps = { setup: Setup; onChange: (part: Partial<Setup>) => void };

function Facts({ setup, onChange }: FactsProps) {
  const { isPhoenix2Only, hasSteamLink } = setup;
  return (
    <>
      <Field
        label="NAME"
        placeholder="e.g. Spring Showdown 2026"
        maxLength={120}
        value={setup.name}
        onChangeText={(name) => onChange({ name })}
      />
      <Row gap="s" align="flex-start">
        <Column fill>
          <DateField
            label="DATE"
            calendar
            value={setup.date}
            onChangeText={(date) => onChange({ date })}
          />
        </Column>
        <Column fill>
          <Field
            label="LOCATION"
            placeholder="Venue or city"
            value={setup.location}
            onChangeText={(location) => onChange({ location })}
          />
        </Column>
      </Row>
      <FieldFrame label="SONG ROSTER">
        <Row wrap gap="s">
          <Chip
            label="All songs"
            active={!isPhoenix2Only}
            onPress={() => onChange({ isPhoenix2Only: false })}
          />
          <Chip
            label="Phoenix 2 only"
            active={isPhoenix2Only}
            onPress={() => onChange({ isPhoenix2Only: true })}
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
            on={hasSteamLink}
            onChange={(on) => onChange({ hasSteamLink: on })}
          />
        )}
      </FieldFrame>
    </>
  );
}
