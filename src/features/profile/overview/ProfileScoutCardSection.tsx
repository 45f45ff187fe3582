/*
 * Shows a small scouting card that opens the full report in a sheet. Both are fed by the same
 * query result, and the open state lives here because the card and the section's link both set it.
 */
import { useState } from "react";
import { MiniScoutCard } from "@/kit/scouting/MiniScoutCard";
import { scoutingCardQuery } from "@/kit/scouting/queries";
import { ScoutCardSheet } from "@/kit/scouting/ScoutCardSheet";
import { readScoutingCard } from "@/kit/scouting/scouting";
import { Section } from "@/ui/Section";
import { Unhurried } from "@/ui/Unhurried";
import { usePageQuery } from "@/ui/usePageQuery";

/** What the service makes of the player's scores, for players who have any. */
export function ProfileScoutCardSection({ userId }: { userId: string }) {
  const { data: scout } = usePageQuery(scoutingCardQuery(userId));
  const [isOpen, setOpen] = useState(false);
  // Covers loading, failure and a card without data alike. It has to come after the hooks, whose
  // order must not change between renders.
  if (!scout || !readScoutingCard(scout).hasData) return null;
  // The answer may lack a user. The fields are then undefined, and the card and sheet still get a
  // player object.
  const { username, avatar, skillTitle } = scout.user ?? {};
  const player = { name: username, avatar, skill_title: skillTitle };
  const open = () => setOpen(true);
  return (
    <>
      <Unhurried>
        <Section
          title="SCOUTING REPORT"
          more={{ label: "View full report", role: "button", onPress: open }}
        >
          <MiniScoutCard player={player} scout={scout} onPress={open} />
        </Section>
      </Unhurried>
      <ScoutCardSheet
        visible={isOpen}
        player={player}
        scout={scout}
        onClose={() => setOpen(false)}
      />
    </>
  );
}
