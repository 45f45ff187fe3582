/*
 * Loads the directory, takes out entries by blocked hosts and hands the rest to `Directory`. A
 * signed-in user also gets a button that opens the start sheet, and a session created there leads
 * on to its room.
 */
import { useNavigation } from "expo-router";
import { useState } from "react";
import type { Id } from "@/api/address";
import { t } from "@/i18n/texts";
import { liveHost } from "@/kit/live/liveSession";
import { useHideBlocked } from "@/kit/moderation/ModerationProvider";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { QueryView } from "@/ui/QueryView";
import { usePageQuery } from "@/ui/usePageQuery";
import { GoLiveButton } from "../GoLiveButton";
import { CreateLiveSessionSheet } from "../start/CreateLiveSessionSheet";
import { Directory } from "./Directory";
import { directoryQuery } from "./queries";

/** Who plays live now, and who did lately. */
export function LiveScreen() {
  const { user } = useAuth();
  const navigation = useNavigation();
  const sessions = usePageQuery(directoryQuery);
  // A hook has to run on each render, so the filter stands here and not in the callback of
  // `QueryView`, which then uses `shown`.
  const shown = useHideBlocked(sessions.data, liveHost);
  // The sheet is mounted only while this is true, so a draft that is to outlive Close can't be in
  // the sheet's own state.
  const [isStarting, setStarting] = useState(false);
  const openRoom = (id: Id) => {
    setStarting(false);
    // Another page may have opened above this one meanwhile.
    if (navigation.isFocused()) openPath(links.live(id));
  };
  return (
    <Screen
      refresh={[sessions]}
      rightExtra={
        user && <GoLiveButton label={t("live.goLive")} onPress={() => setStarting(true)} />
      }
    >
      <QueryView query={sessions} errorText="Failed to load sessions" fill>
        {() => <Directory entries={shown} />}
      </QueryView>
      {isStarting && (
        <CreateLiveSessionSheet onClose={() => setStarting(false)} onCreated={openRoom} />
      )}
    </Screen>
  );
}
