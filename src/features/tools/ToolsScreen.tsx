/*
 * Lists the tools as cards, each of which opens the page of its tool. `QueryView` takes the
 * query's result and hands the loaded list to the function inside it, or shows the given card if
 * there are no tools. The bar in `ToolPage` reads the same query, so its pills and these cards
 * name the same tools.
 */
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { toolsQuery } from "./queries";
import { ToolCard } from "./ToolCard";
import { ToolPage } from "./ToolPage";

/** All tools that the service offers. */
export function ToolsScreen() {
  const tools = usePageQuery(toolsQuery);
  return (
    <ToolPage
      eyebrow="TOOLS"
      blurb="Calculators that answer a question about your play data. Nothing here changes your scores."
    >
      <QueryView
        query={tools}
        empty={
          <Card>
            <Txt color="textMuted">No tools available yet.</Txt>
          </Card>
        }
      >
        {(list) => (
          <Column gap="m">
            {list.map((tool) => (
              <ToolCard key={tool.id} tool={tool} onPress={() => openPath(links.tool(tool.id))} />
            ))}
          </Column>
        )}
      </QueryView>
    </ToolPage>
  );
}
