/*
 * Draws the name and description inputs of a form, whatever else the caller puts below them, and
 * the save and cancel buttons. The text lives in the caller's `naming`, so nothing is stored or
 * checked here.
 */
import type { ReactNode } from "react";
import { Button } from "@/ui/Button";
import { Field } from "@/ui/Field";
import { Outcome } from "@/ui/Outcome";
import { Row } from "@/ui/Row";
import type { Naming } from "./useNaming";

type NamingFieldsProps = {
  /**
   * Just the presence of `edited` counts, not its contents: it brings up Cancel and gives
   * `Outcome` the save label as its spoken text.
   */
  naming: Pick<Naming<never>, "bind" | "cancel"> & { edited?: object };
  label: string;
  /** The most letters of the name and of the description. */
  lengths: [number, number];
  saveLabel: string;
  busy: boolean;
  /**
   * Called on a press even if the name is blank, so the caller has to check it.
   */
  onSave: () => void;
  /** What else belongs to it. */
  children?: ReactNode;
};

export const NamingFields = (props: NamingFieldsProps) => (
  <>
    {/* "Edit" may have been pressed far away. */}
    <Outcome spoken={props.naming.edited ? props.saveLabel : ""} stay={!props.naming.edited}>
      <Field label={props.label} maxLength={props.lengths[0]} {...props.naming.bind("name")} />
    </Outcome>
    <Field
      label="Description"
      maxLength={props.lengths[1]}
      multiline
      style={{ minHeight: 64 }}
      {...props.naming.bind("description")}
    />
    {props.children}
    <Row wrap gap="s">
      <Button icon="checkmark" label={props.saveLabel} busy={props.busy} onPress={props.onSave} />
      {props.naming.edited && (
        <Button
          variant="secondary"
          label="Cancel"
          disabled={props.busy}
          onPress={props.naming.cancel}
        />
      )}
    </Row>
  </>
);
