/*
 * Draws one squad member with their role and, where allowed, buttons to change that role or remove
 * them. The row decides no rights itself: a button exists exactly when its handler was passed in.
 * It only reports the press, and the caller does the asking and writing.
 */
import type { SquadMember } from "@/api/records/messages";
import { authorName } from "@/kit/people/authorName";
import { PersonRow } from "@/kit/people/PersonRow";
import { Button } from "@/ui/Button";
import type { Color } from "@/ui/colors";
import { IconButton } from "@/ui/IconButton";
import { Row } from "@/ui/Row";
import { touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

type MemberRowProps = {
  member: SquadMember;
  isYou: boolean;
  /** Another change of the squad's members is running. */
  pending: boolean;
  /** Missing where the viewer may not. */
  onChangeRole?: (role: "moderator" | "member") => void;
  /**
   * Takes no argument, so the caller must bind the member.
   */
  onRemove?: () => void;
};

/**
 * Keyed by plain string because a role comes from the record. One that isn't listed, "member"
 * included, gets the muted color.
 */
const roleColors = new Map<string, Color>([
  ["creator", "accent"],
  ["moderator", "sky"],
]);

export const squadMemberName = ({ user }: SquadMember) => authorName(user?.username, "Unknown");

export function MemberRow({ member, isYou, pending, onChangeRole, onRemove }: MemberRowProps) {
  // A missing or empty role counts as "member", in the label and in the choice below.
  const role = member.role || "member";
  // Kept without "(you)", so that the button labels read "Remove" and the bare name.
  const name = squadMemberName(member);
  // Agrees with the role the press sends: a moderator sees "Demote" and sends "member", while any
  // other role sees "Promote" and sends "moderator".
  const change = role === "moderator" ? "Demote" : "Promote";
  return (
    <PersonRow
      person={{ ...member.user }}
      name={isYou ? `${name} (you)` : name}
      onPress={null}
      line={
        <Txt kind="eyebrow" color={roleColors.get(role) ?? "textMuted"}>
          {role.toUpperCase()}
        </Txt>
      }
      action={
        // As high without its buttons.
        <Row style={{ minHeight: touchSize }}>
          {onChangeRole && (
            <Button
              small
              variant="secondary"
              label={change}
              accessibilityLabel={`${change} ${name}`}
              disabled={pending}
              onPress={() => onChangeRole(role === "moderator" ? "member" : "moderator")}
            />
          )}
          {onRemove && (
            <IconButton
              icon="trash"
              label={`Remove ${name}`}
              color="danger"
              disabled={pending}
              onPress={onRemove}
            />
          )}
        </Row>
      }
    />
  );
}
