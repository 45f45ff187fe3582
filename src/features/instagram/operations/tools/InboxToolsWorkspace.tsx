/*
 * Loads the account's inbox tools and passes them to their form once they are there. The saved
 * replies stand outside that QueryView and load by themselves, so they appear even while the tools
 * are loading or have failed.
 */
import type { AdminWrites } from "@/kit/admin/useAdminWrites";
import { QueryView } from "@/ui/QueryView";
import { usePageQuery } from "@/ui/usePageQuery";
import { InboxToolsForm } from "./InboxToolsForm";
import { toolsQuery } from "./queries";
import { SavedRepliesManager } from "./SavedRepliesManager";

/** What customers see before they write, and what administrators answer with. */
export function InboxToolsWorkspace(writes: Pick<AdminWrites, "run" | "busy" | "tell">) {
  const query = usePageQuery(toolsQuery);
  return (
    <>
      <QueryView query={query} errorText="Could not load inbox tools.">
        {(tools) => <InboxToolsForm stored={tools} />}
      </QueryView>
      <SavedRepliesManager {...writes} />
    </>
  );
}
