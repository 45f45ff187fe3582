import { useState } from "react";
import type { SquadMember } from "@/api/records/messages";
import { PersonRow } from "@/kit/people/PersonRow";
import { type Person, useUserSearch } from "@/kit/people/userSearch";
import { useAuth } from "@/shell/session";
import { Pill } from "@/ui/Pill";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { SearchField } from "@/ui/SearchField";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { useAddMember } from "./squadWrites";

type AddMemberProps = { conversationId: string; members: readonly SquadMember[] };

/** Finds players who aren't in the squad yet. */
export function AddMember({ conversationId, members }: AddMemberProps) {
  const { user } = useAuth();
  const [text, setText] = useState("");
  const { searching, ...found } = useUserSearch(text, 220);
  const { write, isPending } = useAddMember(conversationId);
  const taken = new Set([user?.id, ...members.map(({ user_id }) => user_id)]);
  const isNew = ({ id }: Person) => !!id && !taken.has(String(id));
  return (
    <Section title="ADD MEMBER">
      <SearchField value={text} onChangeText={setText} placeholder="Search by username" />
      {searching && (
        <QueryView
          query={found}
          errorText="Could not load players."
          isEmpty={(people) => !people.some(isNew)}
          empty={
            <Txt kind="small" color="textMuted">
              No new players match.
            </Txt>
          }
        >
          {(people) =>
            people.filter(isNew).map((person) => (
              <QuietBoundary key={person.id}>
                <PersonRow
                  person={{ username: person.username, avatar: person.avatar }}
                  disabled={isPending}
                  onPress={() => write(person)}
                  right={<Pill color="accent">+ Add</Pill>}
                />
              </QuietBoundary>
            ))
          }
        </QueryView>
      )}
    </Section>
  );
}
