/*
 * Leads through three steps that fill one venue draft, then publishes it. The form, the search,
 * the catalog and the archive switch live here because only one step is mounted at a time. The
 * button calls next, which stops at a problem, moves on, or saves on the last step. Once there is
 * an answer, a loading state replaces the form, and the callback given to useFormPage leads to the
 * venue's page.
 */
import { usePreventRemove } from "expo-router";
import { useState } from "react";
import { StyleSheet } from "react-native";
import type { Id } from "@/api/address";
import { errorText } from "@/lib/errors";
import { links } from "@/shell/links";
import { returnTo } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { useForm } from "@/shell/useForm";
import { useFormPage } from "@/shell/useFormPage";
import { Button } from "@/ui/Button";
import { SectionHeading } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { LoadingState, Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { worldMaxCatalogQuery } from "../queries";
import { DetailStep } from "./DetailStep";
import { emptyVenue, problemAt, type VenueDraft } from "./draft";
import { MachineStep } from "./MachineStep";
import { PlaceStep } from "./PlaceStep";
import { lookForVenue, publishVenue } from "./queries";
import { StepMarks } from "./StepMarks";
import { usePlaceSearch } from "./usePlaceSearch";

/**
 * One for each step. The last step is derived from their number, so a further step needs a hint
 * here, a name in StepMarks and a branch in the page below.
 */
const hints = [
  "The pin is public. Never use a private home address without permission.",
  "Cabinet art is an illustration. Community photos provide evidence.",
  "You can add photos and start the discussion after publishing.",
];
const lastStep = hints.length - 1;

const notPublished = "Could not publish this place";

/** Where a player adds an arcade to the world map. */
export function WorldMaxWizard() {
  const { user } = useAuth();
  const [step, setStep] = useState(0);
  /** What the last press on the button told. It has gone once the draft is mended. */
  const [told, setTold] = useState<string>();
  const [showsArchive, setShowsArchive] = useState(false);
  const search = usePlaceSearch();
  const catalog = usePageQuery(worldMaxCatalogQuery);
  const form = useForm<VenueDraft, Id>({
    name: "new-venue",
    stored: emptyVenue,
    // Through keep, publishVenue marks the draft as possibly existing before it sends. A second
    // save then looks for the venue first instead of creating it twice.
    save: (values, _, keep) => publishVenue(values, user?.id, keep),
    // Finds a venue of exactly this name, less than 2 m from the pin, that this user has added.
    recover: ({ values }) => lookForVenue(values, user?.id),
    nowOrNever: true,
    failureTitle: notPublished,
  });
  const { values, saved, error } = form;
  // Worked out on each render, while told stays as it was at the press. The notice shows only
  // while the two are equal: once a missing name is typed, the problem is gone or has become the
  // missing pin, and the notice disappears until the next press.
  const problem = problemAt(step, values);

  // Every change of step passes through here, so an error from a failed save doesn't follow the
  // user to another step.
  const show = (other: number) => {
    form.forgetError();
    setStep(other);
  };
  // Without edits the venue is published, or its author has signed out.
  usePreventRemove(form.hasEdits && step > 0, () => show(step - 1));
  // Edits are reported only on the first step. On the later ones, leaving is already caught above
  // and turned into a step back.
  useFormPage({ ...form, hasEdits: form.hasEdits && step === 0 }, () =>
    returnTo(links.venue(saved?.answer ?? "")),
  );

  function next() {
    // Set on every press, also to undefined, so that a message from an earlier press can't return.
    setTold(problem);
    if (problem) form.forgetError();
    else if (step === lastStep) form.save();
    else show(step + 1);
  }

  return (
    <Screen
      backTo={links.worldMax()}
      backTitle={step === 0 ? "Back to World Max" : "Previous step"}
    >
      {saved ? (
        <LoadingState fill />
      ) : (
        <>
          <SectionHeading
            page
            eyebrow="COMMUNITY CONTRIBUTION"
            title="Pin a Zevo venue"
            description="Add what you can confirm. The community can keep it current after you publish."
          />
          <StepMarks step={step} />
          <Column gap="l" rests={form.isLocked}>
            {step === 0 && <PlaceStep form={form} search={search} />}
            {step === 1 && <MachineStep {...{ form, catalog, showsArchive, setShowsArchive }} />}
            {step === 2 && <DetailStep form={form} catalog={catalog.data} />}
          </Column>
          {told && told === problem && <Notice text={told} />}
          {error && <Notice text={errorText(error, notPublished)} />}
          <Rule />
          <Row gap="m">
            <Txt kind="caption" color="textDim" style={styles.hint}>
              {hints[step]}
            </Txt>
            <Button
              label={step === lastStep ? "Publish place" : "Continue"}
              icon={step === lastStep ? "checkmark" : undefined}
              endIcon={step === lastStep ? undefined : "chevron.right"}
              busy={form.isSaving}
              onPress={next}
            />
          </Row>
        </>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  hint: { flex: 1 },
});
