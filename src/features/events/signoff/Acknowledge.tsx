/*
 * Shows a document that is signed with a name alone, and hands the finished acknowledgement to the
 * caller. The typed name belongs to the caller too, so it outlives this form.
 */
import type { Acknowledgement } from "@/api/groups/events";
import type { EventRequirement } from "@/api/records/events";
import { Field } from "@/ui/Field";
import { DocumentText } from "./DocumentText";
import { Signature } from "./Signature";

/**
 * Shared by both kinds of form; `Signed` is what the particular form hands over when it is signed.
 */
export type SignFormProps<Signed> = {
  requirement: EventRequirement;
  busy: boolean;
  error: string | null | undefined;
  onSign: (signature: Signed) => void;
};

type AcknowledgeProps = SignFormProps<Acknowledgement> & {
  name: string;
  onChangeName: (name: string) => void;
};

/** Signed with a name. */
export function Acknowledge(props: AcknowledgeProps) {
  const { requirement, name, onChangeName, onSign, ...state } = props;
  // A name of nothing but spaces becomes empty and keeps the form from being ready. The field
  // still shows the text as typed.
  const signed_name = name.trim();
  return (
    <>
      <DocumentText text={requirement.body} />
      <Field
        label="Type your full name to sign"
        placeholder="Your full name"
        autoCapitalize="words"
        value={name}
        onChangeText={onChangeName}
      />
      <Signature
        {...state}
        requirement={requirement}
        agreement={`I have read and agree to ${requirement.title}.`}
        label="Agree & sign"
        isReady={!!signed_name}
        onSign={() => onSign({ agree: true, signed_name })}
      />
    </>
  );
}
