/*
 * Shows a tab's notice, or nothing without one. Keyed by the notice's at, a later notice mounts
 * afresh instead of inheriting the earlier one's state.
 */
import { Notice } from "@/ui/states";
import type { TabNotice } from "./siteRecord";

type NoticeBannerProps = { notice: TabNotice | undefined; onDismiss: () => void };

/** What became of the last change. */
export const NoticeBanner = ({ notice, onDismiss }: NoticeBannerProps) =>
  notice && (
    <Notice
      key={notice.at}
      tone={notice.isError ? "error" : "info"}
      text={notice.text}
      onDismiss={onDismiss}
    />
  );
