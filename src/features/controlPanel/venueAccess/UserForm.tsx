/*
 * Draws a form card around the choice of one user, with the caller's own fields passed in as
 * children. It keeps no state itself: a picked or cleared user goes out through onChange and
 * returns as value, and sending is left to onSubmit. While busy, the picker is disabled and the
 * button is marked busy.
 */
import type { ReactNode } from "react";
import type { Id } from "@/api/address";
import { AdminUserPicker } from "@/kit/admin/AdminUserPicker";
import { SentBefore } from "@/shell/SentBefore";
import type { SentMark } from "@/shell/useMake";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Rest } from "@/ui/Rest";
import { VenueRow } from "./VenueRow";

export type PickedUser = { id: Id; username?: string | null; avatar?: string | null };

type UserFormProps = {
  title: string;
  description?: string;
  /** Above the choice of the user. */
  kind?: ReactNode;
  /**
   * The button stays disabled while this is null; the children's values aren't checked here.
   */
  value: PickedUser | null;
  onChange: (user: PickedUser | null) => void;
  excludeIds?: readonly Id[];
  children: ReactNode;
  busy: boolean;
  /**
   * Its error is handed to SentBefore only while busy is false.
   */
  sentMark?: SentMark;
  label: string;
  onSubmit: () => void;
};

/** Gives something to one user. */
export function UserForm(props: UserFormProps) {
  const { title, description, kind, value, onChange, excludeIds, children, busy } = props;
  return (
    <Card title={title} description={description}>
      <Rest when={busy}>{kind}</Rest>
      <AdminUserPicker
        excludeIds={excludeIds}
        disabled={busy}
        onSelect={({ id, username, avatar }) => onChange({ id, username, avatar })}
      />
      <Rest when={busy}>
        {value && (
          <VenueRow person={value} action={{ label: "Clear", onPress: () => onChange(null) }} />
        )}
        {children}
      </Rest>
      {!busy && <SentBefore error={props.sentMark?.error} />}
      <Button
        icon="checkmark"
        label={props.label}
        busy={busy}
        disabled={!value}
        onPress={props.onSubmit}
      />
    </Card>
  );
}
