/*
 * Puts the running sessions on the home page as a section of cards. The query is enabled for a
 * signed-in user, its entries pass through the filter for blocked people, and what remains is
 * drawn. A press on any card opens the same directory page, not the session itself.
 */
import { liveHost } from "@/kit/live/liveSession";
import { useHideBlocked } from "@/kit/moderation/ModerationProvider";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { InTurn } from "@/ui/InTurn";
import { Column } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { usePageQuery } from "@/ui/usePageQuery";
import { LiveCard } from "./LiveCard";
import { liveNowQuery } from "./queries";

const openDirectory = () => openPath(links.liveSessions());

/** Who plays live at this moment. Nothing is drawn while nobody does. */
export function LiveNowStrip() {
  const { user } = useAuth();
  // The cards take `dataUpdatedAt` as their present, so ages move on with a new answer and not
  // with each drawing.
  const { data, dataUpdatedAt } = usePageQuery({ ...liveNowQuery(), enabled: !!user });
  const shown = useHideBlocked(data, liveHost);
  // Disabling a query doesn't clear what it has cached, so the user is tested here as well.
  if (!user || shown.length === 0) return null;
  return (
    <Section title="LIVE NOW">
      <Column gap="s">
        <InTurn first={3}>
          {shown.map((entry) => (
            <LiveCard
              key={entry.session?.id ?? entry.session?.host_user_id}
              entry={entry}
              now={dataUpdatedAt}
              onPress={openDirectory}
            />
          ))}
        </InTurn>
      </Column>
    </Section>
  );
}
