import { useState } from "react";
import { useAuth } from "@/shell/session";
import { InTurn } from "@/ui/InTurn";
import { LoadFailure } from "@/ui/QueryView";
import { Rail } from "@/ui/Rail";
import { Section } from "@/ui/Section";
import { InviteCard } from "./InviteCard";
import { PickCard } from "./PickCard";
import { useOwnPick, useWeeksPicks } from "./queries";
import { SongOfWeekComposer } from "./SongOfWeekComposer";

/** Everybody's song of this week. */
export function SongOfWeekStrip() {
  const { user } = useAuth();
  const query = useWeeksPicks();
  const { data: picks = [] } = query;
  const { data: own } = useOwnPick();
  const [composing, setComposing] = useState(false);
  const failure = <LoadFailure query={query} text="Could not load this week’s picks." />;
  if (!user && !picks.length) return failure;
  const close = () => setComposing(false);
  return (
    <Section title="SONG OF THE WEEK">
      {failure}
      <Rail>
        {user && <InviteCard pick={own} onPress={() => setComposing(true)} />}
        <InTurn first={4}>
          {picks.map((pick) => (
            <PickCard key={pick.id} pick={pick} />
          ))}
        </InTurn>
      </Rail>
      <SongOfWeekComposer visible={composing} onClose={close} />
    </Section>
  );
}
