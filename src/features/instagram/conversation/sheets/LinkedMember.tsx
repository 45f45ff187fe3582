/*
 * Ties the customer of a thread to a member account, or undoes that. The current link comes from
 * the thread, and a search below it offers other members. Linking, changing and unlinking are all
 * the same desk update of linked_user_id, with a player's id or with null, so a change needs no
 * unlinking first.
 */
import { useState } from "react";
import type { InstagramThread } from "@/api/records/instagram";
import { authorName } from "@/kit/people/authorName";
import { FoundPlayer } from "@/kit/people/FoundPlayer";
import { PersonRow } from "@/kit/people/PersonRow";
import { PlayerFinder } from "@/kit/people/PlayerFinder";
import { Button } from "@/ui/Button";
import { SectionHeading } from "@/ui/Card";
import { FieldFrame } from "@/ui/FieldFrame";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { formatNoteTime } from "./rules";
import type { Desk } from "./useDesk";

type LinkedMemberProps = { thread: InstagramThread; desk: Desk };

/** The player who this customer is. */
export function LinkedMember({ thread, desk }: LinkedMemberProps) {
  // Without a member, the row and the LINKED mark are left out and only the search remains. A
  // member without a time of linking gets a general line instead of a date.
  const { linked_user: member, linked_at } = thread;
  // One flag for the whole desk: it makes the Unlink button busy and disables the players found,
  // so a second link can't be started from here while an update runs.
  const { update, isUpdating } = desk;
  const [search, setSearch] = useState("");
  // Used as the visible label of the frame and as the accessibility label of the search, so both
  // say whether this adds a link or replaces one.
  const label = member ? "Change linked member" : "Link a Tavoro member";
  return (
    <Column gap="m">
      <SectionHeading
        title="Tavoro member"
        description="Connect this Instagram identity to the correct Tavoro account. This does not merge logins or message the member."
        right={
          member && (
            <Txt kind="eyebrow" color="accent">
              LINKED
            </Txt>
          )
        }
      />
      {member && (
        <PersonRow
          person={member}
          fallback="letter"
          line={
            <Txt kind="small" color="textMuted">
              {linked_at ? `Linked ${formatNoteTime(linked_at)}` : "Linked Tavoro account"}
            </Txt>
          }
          onPress={null}
          action={
            <Button
              small
              variant="quiet"
              icon="xmark"
              label="Unlink"
              busy={isUpdating}
              onPress={() => update({ linked_user_id: null })}
            />
          }
        />
      )}
      <FieldFrame label={label}>
        <PlayerFinder
          most={8}
          text={search}
          onChangeText={setSearch}
          placeholder="Search Tavoro username…"
          accessibilityLabel={label}
          nobody={(term) => `Nobody found for “${term}”.`}
        >
          {(player) => (
            <FoundPlayer
              player={player}
              action="+"
              label={`Link ${authorName(player.username)}`}
              fallback="letter"
              disabled={isUpdating}
              onPress={() => {
                // Empties the search at once, without waiting for the update. The player tapped is
                // held by this closure, so its id is still at hand on the next line.
                setSearch("");
                update({ linked_user_id: player.id });
              }}
            />
          )}
        </PlayerFinder>
      </FieldFrame>
    </Column>
  );
}
