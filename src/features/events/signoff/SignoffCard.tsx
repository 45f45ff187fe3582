/*
 * Walks a guest through an event's requirements and picks the view that suits the current one:
 * video, note, text or form. Signatures known from the event are joined with those just made here,
 * and that joined list drives the views, the pills and the final message. The current step is
 * remembered by requirement id and turned into a position on each render, so it holds when the
 * host changes the list. What the guest types lives in the parent, and so isn't lost with this
 * card.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { Acknowledgement, WaiverSignature } from "@/api/groups/events";
import type { CommunityEvent } from "@/api/records/events";
import { errorText } from "@/lib/errors";
import { CloseButton } from "@/ui/CloseButton";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { useKeyboardHeight } from "@/ui/useKeyboardHeight";
import { Acknowledge } from "./Acknowledge";
import { DocumentText } from "./DocumentText";
import { Finished } from "./Finished";
import { useSignRequirement } from "./queries";
import { SignedNote } from "./SignedNote";
import { StepPills } from "./StepPills";
import { isLeftToSign, openingStep, orderedRequirements, stepOf, type Typed } from "./steps";
import { VideoStep } from "./VideoStep";
import { Waiver } from "./Waiver";

type SignoffCardProps = {
  event: CommunityEvent;
  onClose: () => void;
  typed: Typed;
  /**
   * Takes a function, not a value, so that two changes made before the next render build on each
   * other.
   */
  setTyped: (change: (now: Typed) => Typed) => void;
};

export function SignoffCard({ event, onClose, typed, setTyped }: SignoffCardProps) {
  const styles = useThemedStyles(makeStyles);
  const { top, bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  // An open keyboard replaces the bottom inset instead of adding to it: with an inset of 34 and a
  // keyboard of 300, the margin is 300 plus the spacing, not 334.
  const room = { marginTop: top + space.m, marginBottom: (keyboard || bottom) + space.m };
  const requirements = orderedRequirements(event);
  // The event tells of a new signature a moment after the step has changed.
  const [signedNow, setSignedNow] = useState<readonly number[]>([]);
  // Once the event catches up, an id can stand here twice. Ask whether the list includes an id,
  // and don't count its entries.
  const signed = [...(event.viewer?.signed_requirement_ids ?? []), ...signedNow];
  // By its id, since the host may take out one before it. None after the last one.
  const [chosen, setChosen] = useState(() => requirements[openingStep(requirements, signed)]?.id);
  const step = stepOf(requirements, signed, chosen);
  const current = requirements[step];
  // A hook has to run on every render, so it is called even when there is no current requirement.
  // `write` is used only further down, where there is one.
  const { write, isPending, error } = useSignRequirement(event, current);
  // Neither a second press nor a late answer skips a step.
  const advance = () => setChosen((now) => (now === chosen ? requirements[step + 1]?.id : now));

  // The order of these checks matters. A video is never treated as signable, a signed document
  // isn't offered for signing again, and only what is left and needs a signature gets a form.
  function content() {
    // With no step left, the outcome is worked out from the joined signatures, so it needn't wait
    // for the event to be read again.
    if (!current) {
      return (
        <Finished
          title={event.title ?? ""}
          isConfirmed={!requirements.some(isLeftToSign(signed))}
          onDone={onClose}
        />
      );
    }
    if (current.kind === "video") return <VideoStep video={current} onContinue={advance} />;
    if (signed.includes(current.id)) return <SignedNote onContinue={advance} />;
    if (!current.needs_signature) return <DocumentText text={current.body} onContinue={advance} />;
    const form = {
      requirement: current,
      busy: isPending,
      error: error && errorText(error, "Failed to record signature"),
      // `advance` remembers the step that was showing when the form was sent. If step 1 was signed
      // and the guest is on step 2 by the time the reply comes, the signature is noted but step 2
      // stays.
      onSign: (signature: Acknowledgement | WaiverSignature) =>
        write(signature, () => {
          setSignedNow((now) => [...now, current.id]);
          advance();
        }),
    };
    // Every kind other than "waiver" falls to the form that asks for a name only.
    return current.signature_kind === "waiver" ? (
      <Waiver
        {...form}
        typed={typed.waiver}
        onChange={(part) => setTyped((now) => ({ ...now, waiver: { ...now.waiver, ...part } }))}
      />
    ) : (
      <Acknowledge
        {...form}
        name={typed.name}
        onChangeName={(name) => setTyped((now) => ({ ...now, name }))}
      />
    );
  }

  // The heading falls back to the event's title when no step is left. The count and the pills
  // appear only for more than one requirement, and the content rests while a signature is being
  // sent.
  return (
    <View role="dialog" aria-modal aria-label="Attendance sign-off" style={[styles.card, room]}>
      <Column gap="m" style={styles.head}>
        <Row gap="m" align="flex-start">
          <Column fill gap="xxs">
            <Txt kind="eyebrow" color="accent">
              ATTENDANCE SIGN-OFF
            </Txt>
            <Txt kind="title" role="heading" aria-live="polite" numberOfLines={1}>
              {current?.title ?? event.title}
            </Txt>
            {current && requirements.length > 1 && (
              <Txt kind="small" color="textMuted">
                {`Step ${step + 1} of ${requirements.length}`}
              </Txt>
            )}
          </Column>
          <CloseButton onPress={onClose} />
        </Row>
        {requirements.length > 1 && <StepPills {...{ requirements, signed, step }} />}
      </Column>
      <ScrollView
        // The next step is read from its top.
        key={current?.id}
        keyboardShouldPersistTaps="handled"
        style={styles.body}
        contentContainerStyle={styles.content}
      >
        <Column gap="l" rests={isPending}>
          {content()}
        </Column>
      </ScrollView>
    </View>
  );
}

/**
 * The body may shrink but not grow: a short step keeps the card small, while a long one scrolls
 * beneath a head that stays in place.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: {
      width: "94%",
      maxWidth: 560,
      maxHeight: "92%",
      flexShrink: 1,
      backgroundColor: theme.card,
      borderRadius: radius.xl,
      borderWidth: 1,
      borderColor: theme.border,
      overflow: "hidden",
    },
    head: {
      padding: space.l,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: theme.border,
    },
    body: { flexGrow: 0, flexShrink: 1 },
    content: { padding: space.l },
  });
