/*
 * Shows the week's picks in a rail, led by the signed-in player's invitation card, which opens the
 * composer.
 */
import { useState } from "react";
import { useAuth } from "@/shell/session";
import { InTurn } from "@/ui/InTurn";
import { Rail } from "@/ui/Rail";
import { Section } from "@/ui/Section";
import { InviteCard } from "./InviteCard";
import { PickCard } from "./PickCard";
import { useOwnPick, useWeeksPicks } from "./queries";
import { SongOfWeekComposer } from "./SongOfWeekComposer";

/** Everybody's song of this week. */
export function SongOfWeekStrip() {
  const { user } = useAuth();
  const { data: picks = [] } = useWeeksPicks();
  const { data: own } = useOwnPick();
  const [composing, setComposing] = useState(false);
  // Signed-in players keep the section even without picks, since they can add the first. The
  // return must stay below the hooks, which have to run in the same order at each render.
  if (!user && !picks.length) return null;
  const close = () => setComposing(false);
  return (
    <Section title="SONG OF THE WEEK">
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
