/*
 * Renders three optional cards for what guests have to watch, sign or agree to. Each card is an
 * object within the form's values, and cardOf makes the handlers that read and change it. A card's
 * switch decides whether its fields are drawn, but its texts stay in the form either way. Here too
 * every change goes through form.edit, so there is no second copy of the values to keep in step.
 */
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Column } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { Section } from "@/ui/Section";
import { SwitchRow } from "@/ui/SwitchRow";
import { Txt } from "@/ui/Txt";
import type { EventFormProps } from "./EventFields";
import type { RequirementCard, RequirementCards } from "./requirementCards";

/** What guests watch, read and sign before they come. */
export function RequirementFields({ form }: EventFormProps) {
  // Makes for one card what the form's own "bind" and "toggle" do for plain values, which can't
  // reach the fields inside a card.
  const cardOf = (kind: keyof RequirementCards) => {
    const card = form.values[kind];
    // Builds on the values at the time of the change, not on those of this render, so two changes
    // in a row both survive. Editing the title of "rules" copies the other cards and the other
    // fields of "rules" unchanged.
    const change = (part: Partial<RequirementCard>) =>
      form.edit((now) => ({ ...now, [kind]: { ...now[kind], ...part } }));
    // Switching a card off changes nothing but "on": a waiver text typed before is there again
    // when the card is switched back on.
    return {
      toggle: { value: card.on, onToggle: (on: boolean) => change({ on }) },
      // "on" is excluded because it is a boolean, and a text field would write a string into it.
      bind: (field: Exclude<keyof RequirementCard, "on">) => ({
        value: card[field],
        onChangeText: (text: string) => change({ [field]: text }),
      }),
    };
  };
  const video = cardOf("video");
  const waiver = cardOf("waiver");
  const rules = cardOf("rules");
  return (
    <Section title="ATTENDANCE REQUIREMENTS">
      <Column gap="m">
        <Txt kind="small" color="textMuted">
          Optional gates guests complete after RSVPing "going" — they only count as confirmed once
          everything is signed.
        </Txt>
        <ToggleCard label="Intro / directions video" {...video.toggle}>
          <Field
            label="Video URL (mp4 or YouTube)"
            placeholder="https://…"
            autoCapitalize="none"
            hint="Without it, guests aren't asked to watch anything."
            {...video.bind("video_url")}
          />
          <Field
            label="Poster image URL (optional)"
            placeholder="https://…"
            autoCapitalize="none"
            {...video.bind("poster_url")}
          />
          <Field
            label="Note shown above the video"
            placeholder="Watch this before you head over."
            multiline
            {...video.bind("body")}
          />
        </ToggleCard>
        <ToggleCard label="Waiver (signed with participant details)" {...waiver.toggle}>
          <Field label="Waiver title" placeholder="Participant waiver" {...waiver.bind("title")} />
          <Field
            label="Waiver text"
            placeholder="Full waiver text guests must read and sign…"
            multiline
            hint="Without it, guests aren't asked to sign."
            style={styles.tall}
            {...waiver.bind("body")}
          />
        </ToggleCard>
        <ToggleCard label="Rules / agreement (explicit agree)" {...rules.toggle}>
          <Field label="Rules title" placeholder="House rules" {...rules.bind("title")} />
          <Field
            label="Rules text"
            placeholder="The rules guests must agree to…"
            multiline
            hint="Without it, guests aren't asked to agree."
            style={styles.tall}
            {...rules.bind("body")}
          />
        </ToggleCard>
      </Column>
    </Section>
  );
}

/**
 * The value and its handler have the names that cardOf returns, so they can be spread into the
 * card.
 */
type ToggleCardProps = {
  label: string;
  value: boolean;
  onToggle: (on: boolean) => void;
  children: ReactNode;
};

/**
 * The fields are removed while the switch is off, not just hidden. That loses no text, as the form
 * holds it.
 */
const ToggleCard = ({ label, value, onToggle, children }: ToggleCardProps) => (
  <Card small>
    <SwitchRow label={label} on={value} onChange={onToggle} />
    {value && (
      <>
        <Rule />
        {children}
      </>
    )}
  </Card>
);

/**
 * Room for the two long texts that guests have to read in full.
 */
const styles = StyleSheet.create({ tall: { minHeight: 168 } });
