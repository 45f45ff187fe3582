/*
 * Lets the viewer search for players by username and add one to the squad with a press. The typed
 * text lives here, the finder passes each match to the render function, and the press hands the
 * whole player to the add write.
 */
import { useState } from "react";
import type { SquadMember } from "@/api/records/messages";
import { FoundPlayer } from "@/kit/people/FoundPlayer";
import { PlayerFinder } from "@/kit/people/PlayerFinder";
import { displayUsername } from "@/kit/people/systemAccount";
import { useAuth } from "@/shell/session";
import { Section } from "@/ui/Section";
import { useAddMember } from "./squadWrites";

type AddMemberProps = { conversationId: string; members: readonly SquadMember[] };

/** Finds players who aren't in the squad yet. */
export function AddMember({ conversationId, members }: AddMemberProps) {
  const { user } = useAuth();
  const [text, setText] = useState("");
  // One pending flag serves all the found players, so while an add is running none of their
  // buttons can start a second.
  const { write, isPending } = useAddMember(conversationId);
  return (
    <Section title="ADD MEMBER">
      <PlayerFinder
        text={text}
        onChangeText={setText}
        placeholder="Search by username"
        taken={[user?.id, ...members.map(({ user_id }) => user_id)]}
        nobody={() => "No new players match."}
      >
        {(player) => (
          <FoundPlayer
            player={player}
            name={displayUsername(player.username)}
            action="+ Add"
            disabled={isPending}
            onPress={() => write(player)}
          />
        )}
      </PlayerFinder>
    </Section>
  );
}
