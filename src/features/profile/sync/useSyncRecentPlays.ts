import { isRefusal } from "@/api/client";
import { useImportRecentPlays } from "@/kit/scoreSite/useImportRecentPlays";
import { errorText } from "@/lib/errors";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { confirmAction, notify, notifyFailure } from "@/ui/dialogs";
import { heartRateNotice, importLine } from "./notices";

const fallback = "Could not sync recent plays. Try again in a moment.";

/** The service needs a login at the score site that works. */
const tellRefusal = (error: Error) =>
  confirmAction(
    "Sync failed",
    `${errorText(error, fallback)}\n\nYour PIUGame login is in My Account.`,
    () => openPath(links.account()),
    { confirmLabel: "Open My Account" },
  );

/** The import, told in notices. */
export const useSyncRecentPlays = (userId: string) =>
  useImportRecentPlays(userId, {
    imported: (answer) => notify("Sync complete", importLine(answer)),
    heartRate(result) {
      const notice = heartRateNotice(result);
      if (notice) notify(...notice);
    },
    failed: (error) =>
      isRefusal(error) ? tellRefusal(error) : notifyFailure("Sync failed", error, fallback),
  });
