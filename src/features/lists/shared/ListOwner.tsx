/*
 * Shows the owner of a shared list with its counts of members and charts, and a button to join or
 * leave. Both directions go through the one write of useMembership, with true for joining and
 * false for leaving. Only leaving asks first and hands over `goOn`, so a player who joins stays on
 * the page.
 */
import { useNavigation } from "expo-router";
import type { SharedListDetail } from "@/api/records/lists";
import { PersonRow } from "@/kit/people/PersonRow";
import { plural } from "@/lib/labels";
import { links } from "@/shell/links";
import { goBack } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { confirmAction } from "@/ui/dialogs";
import { useMembership } from "./queries";

type ListOwnerProps = { id: string; list: SharedListDetail };

/** Who shared the list, and the way in or out. */
export function ListOwner({ id, list }: ListOwnerProps) {
  const { owner, members, items } = list;
  const counts = [plural(members?.length, "member"), plural(items?.length, "chart")];
  return (
    <Card>
      <PersonRow
        person={owner ?? {}}
        size={44}
        onPress={null}
        line={counts.join(" · ")}
        action={<MembershipButton id={id} list={list} />}
      />
    </Card>
  );
}

function MembershipButton({ id, list }: ListOwnerProps) {
  // An empty name falls back as well, so the dialog and the spoken label always have something to
  // call the list.
  const name = list.name || "Shared list";
  const navigation = useNavigation();
  const { write, isPending } = useMembership(id);
  const goOn = () => {
    // The player may have opened a chart meanwhile.
    if (navigation.isFocused()) goBack(links.lists());
  };
  // Nothing is sent until the player confirms.
  const askToLeave = () =>
    confirmAction(
      "Leave list?",
      `You'll stop tracking "${name}". You can rejoin from the squad later.`,
      () => write(false, goOn),
      { confirmLabel: "Leave", destructive: true },
    );
  // `isMember` settles the look, the label and the action together. A list that doesn't say counts
  // as not joined.
  return (
    <Button
      small
      variant={list.isMember ? "outline" : "primary"}
      label={list.isMember ? "Leave" : "Join"}
      accessibilityLabel={`${list.isMember ? "Leave" : "Join"} ${name}`}
      busy={isPending}
      onPress={list.isMember ? askToLeave : () => write(true)}
    />
  );
}
