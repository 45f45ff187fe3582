import { useState } from "react";
import { MiniScoutCard } from "@/kit/scouting/MiniScoutCard";
import { scoutingCardQuery } from "@/kit/scouting/queries";
import { ScoutCardSheet } from "@/kit/scouting/ScoutCardSheet";
import { readScoutingCard } from "@/kit/scouting/scouting";
import { Press } from "@/ui/Press";
import { LoadFailure } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { Unhurried } from "@/ui/Unhurried";
import { usePageQuery } from "@/ui/usePageQuery";

/** What the service makes of the player's scores, for players who have any. */
export function ProfileScoutCardSection({ userId }: { userId: string }) {
  const query = usePageQuery(scoutingCardQuery(userId));
  const { data: scout } = query;
  const [isOpen, setOpen] = useState(false);
  if (!scout) return <LoadFailure query={query} text="Could not load the scouting report." />;
  if (!readScoutingCard(scout).hasData) return null;
  const { username, avatar, skillTitle } = scout.user ?? {};
  const player = { name: username, avatar, skill_title: skillTitle };
  const open = () => setOpen(true);
  return (
    <>
      <Unhurried>
        <Column gap="s">
          <Row gap="s" justify="space-between" wrap>
            <Txt kind="eyebrow" color="accent" role="heading">
              SCOUTING REPORT
            </Txt>
            <Press onPress={open} hitSlop={14}>
              <Txt kind="small" weight="700" color="accent">
                View full report →
              </Txt>
            </Press>
          </Row>
          <MiniScoutCard player={player} scout={scout} onPress={open} />
        </Column>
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
