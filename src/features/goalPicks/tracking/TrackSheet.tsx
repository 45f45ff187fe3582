/*
 * Lets the player put a chart on a list, rate how doable it is and write a private note, all in
 * one sheet. Each input goes through change into the draft that useTracking keeps, and Save or
 * Clear sends that draft. A finished call hands back a message, which is shown until a timer
 * closes the sheet, unless edits are still unsaved. The sheet itself holds only that message and
 * whether the naming row may show.
 */
import { useEffect, useEffectEvent, useState } from "react";
import type { GoalPick } from "@/api/records/goalPicks";
import { displaySongTitle } from "@/i18n/songTitles";
import { t } from "@/i18n/texts";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { holds } from "@/kit/lists/changes";
import { maxNameLength } from "@/kit/lists/NameDialog";
import { NewListRow } from "@/kit/lists/NewListRow";
import { errorText } from "@/lib/errors";
import { EarlierEdits } from "@/shell/EarlierEdits";
import { BottomSheet } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { confirmAction } from "@/ui/dialogs";
import { Field } from "@/ui/Field";
import { FieldFrame } from "@/ui/FieldFrame";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import type { Goal } from "../goals";
import { firstLetter, isSingleMode } from "../picks";
import { ListChoice } from "./ListChoice";
import { ReadScale } from "./ReadScale";
import { useTracking } from "./useTracking";

type TrackSheetProps = { pick: GoalPick; goal: Goal; onClose: () => void };

/** Adds a chart to a list, and keeps what the player thinks of it. Mounted only while open. */
export function TrackSheet({ pick, goal, onClose }: TrackSheetProps) {
  const tracking = useTracking(pick);
  const { lists, list, newName, note, change, form, isPending, error } = tracking;
  // Only fields that differ from what is stored are in edited. A rating moved from 3 to 4 and back
  // to 3 leaves no edit behind.
  const isUnsaved = form.edited.length > 0;
  // One that was opened and left empty isn't there the next time.
  const [isNaming, setIsNaming] = useState(!!newName);
  // closesIn is in milliseconds. Each success stores a new object, so the effect below starts over
  // even when the text is the same as before.
  const [done, setDone] = useState<{ message: string; closesIn: number }>();
  // Reads the latest onClose without being a dependency of the effect. As a dependency, a parent
  // that passes a new function on each render would restart the countdown each time.
  const close = useEffectEvent(onClose);
  // An edit made during the wait turns isUnsaved true, and the cleanup then cancels the timer. If
  // that edit is taken back while the message still stands, the full wait begins again.
  useEffect(() => {
    // It stays for whoever goes on writing.
    if (!done || isUnsaved) return;
    // Ends with the sheet, or it would close the next one.
    const timer = setTimeout(() => close(), done.closesIn);
    return () => clearTimeout(timer);
  }, [done, isUnsaved]);

  const failure = tracking.input?.clears ? "Failed to clear" : "Failed to save feedback";
  // The name field needs both isNaming and a newName that isn't undefined, so both are set here.
  // Cancel only takes newName away, and so does a save once the list has been created; either one
  // brings back the row for a new list.
  const openNaming = () => {
    setIsNaming(true);
    change({ newName: "" });
  };
  const save = () => {
    // Takes away the last success first, so that it neither closes the sheet during this save nor
    // stands beside a new error.
    setDone(undefined);
    // The message is empty when there was no list to add to and no read to send, and the sheet
    // then closes at once. Otherwise a text such as "Saved read" stays for 700 ms.
    tracking.save((message) => (message ? setDone({ message, closesIn: 700 }) : onClose()));
  };
  // Clearing sends a null rating and an empty note, but leaves a chosen list or a typed list name
  // in the draft. Such a leftover keeps isUnsaved true, and the sheet then stays open past the 600
  // ms.
  const clear = () => {
    setDone(undefined);
    tracking.clear((message) => setDone({ message, closesIn: 600 }));
  };
  // The footer comes here only when the shown note isn't empty. A rating alone is cleared without
  // a question, since one press gives it again.
  const askToClear = () =>
    confirmAction("Clear your read?", "Your private note will be deleted with it.", clear, {
      confirmLabel: "Clear",
      destructive: true,
    });

  return (
    <BottomSheet
      visible
      onClose={onClose}
      maxHeight="90%"
      dim={0.7}
      icon={
        <ChartJacket
          jacketUrl={pick.jacket_url}
          withBadge={false}
          fallback={firstLetter(pick.song_title)}
        />
      }
      head={<Head pick={pick} goal={goal} />}
      footer={
        <Column gap="s">
          <EarlierEdits form={form} />
          {done && <Notice tone="success" text={done.message} />}
          {error && <Notice text={errorText(error, failure)} />}
          <Row gap="s">
            {tracking.hasSavedRead && (
              <Button
                variant="secondary"
                label="Clear"
                disabled={isPending}
                onPress={note ? askToClear : clear}
              />
            )}
            <Button fill label="Save" busy={isPending} onPress={save} />
          </Row>
        </Column>
      }
    >
      <FieldFrame label="Add to list">
        <QueryView query={lists} errorText="Could not load your lists.">
          {(response) =>
            response.lists.map((each) => {
              // Compared by identity, which works because useTracking looks up list by id in the
              // same query's data. If a new list is named as well, saving uses the new one and
              // passes over this choice.
              const selected = each === list;
              return (
                <ListChoice
                  key={each.id}
                  name={each.name}
                  isDone={holds(each, { chartId: Number(pick.chart_id) })}
                  selected={selected}
                  onPress={() => change({ listId: selected ? undefined : each.id })}
                />
              );
            })
          }
        </QueryView>
        {isNaming && newName !== undefined ? (
          <Row gap="s">
            <Column fill>
              <Field
                autoFocus
                maxLength={maxNameLength}
                placeholder="List name"
                value={newName}
                onChangeText={(text) => change({ newName: text })}
              />
            </Column>
            <Button
              variant="text"
              label={t("common.cancel")}
              onPress={() => change({ newName: undefined })}
            />
          </Row>
        ) : (
          !lists.isPending && <NewListRow onPress={openNaming} />
        )}
      </FieldFrame>
      <FieldFrame label={t("training.yourRead")} hint="How doable is this for you right now?">
        <ReadScale rating={tracking.rating} onChange={(rating) => change({ rating })} />
      </FieldFrame>
      <Field
        label="Private note"
        hint="Only you can see this."
        placeholder="What worked, what didn't, what to try next…"
        multiline
        maxLength={1_000}
        value={note}
        onChangeText={(text) => change({ note: text })}
      />
    </BottomSheet>
  );
}

function Head({ pick, goal }: Pick<TrackSheetProps, "pick" | "goal">) {
  // Whatever isSingleMode turns down is shown as a double. A single chart of level 18 with the
  // goal "pumbility" reads "S18 Pumbility push".
  const isSingle = isSingleMode(pick.mode);
  return (
    <>
      <Txt kind="heading" numberOfLines={1} role="heading">
        {displaySongTitle(pick.song_title)}
      </Txt>
      <Txt kind="small" color="textMuted">
        <Txt kind="small" weight="800" color={isSingle ? "single" : "double"}>
          {isSingle ? "S" : "D"}
          {pick.level}
        </Txt>
        {goal === "pumbility" ? " Pumbility push" : " Title push"}
      </Txt>
    </>
  );
}
