import { liveHost } from "@/kit/live/liveSession";
import { useHideBlocked } from "@/kit/moderation/ModerationProvider";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { LoadFailure } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { usePageQuery } from "@/ui/usePageQuery";
import { LiveCard } from "./LiveCard";
import { liveNowQuery } from "./queries";

const openDirectory = () => openPath(links.liveSessions());

/** Who plays live at this moment. Nothing is drawn while nobody does. */
export function LiveNowStrip() {
  const { user } = useAuth();
  const query = usePageQuery({ ...liveNowQuery(), enabled: !!user });
  const shown = useHideBlocked(query.data, liveHost);
  if (!user) return null;
  if (shown.length === 0) {
    return <LoadFailure query={query} text="Could not load who is live." />;
  }
  return (
    <Section title="LIVE NOW">
      <Column gap="s">
        {shown.map((entry) => (
          <QuietBoundary key={entry.session?.id ?? entry.session?.host_user_id}>
            <LiveCard entry={entry} now={query.dataUpdatedAt} onPress={openDirectory} />
          </QuietBoundary>
        ))}
      </Column>
    </Section>
  );
}
