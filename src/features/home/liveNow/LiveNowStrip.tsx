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
  const { data = [], dataUpdatedAt } = query;
  if (!user) return null;
  if (data.length === 0) {
    return <LoadFailure query={query} text="Could not load who is live." />;
  }
  return (
    <Section title="LIVE NOW">
      <Column gap="s">
        {data.map((entry) => (
          <QuietBoundary key={entry.session?.id ?? entry.session?.host_user_id}>
            <LiveCard entry={entry} now={dataUpdatedAt} onPress={openDirectory} />
          </QuietBoundary>
        ))}
      </Column>
    </Section>
  );
}
