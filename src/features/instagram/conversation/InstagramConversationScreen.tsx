import { useFocusEffect, useLocalSearchParams } from "expo-router";
import { useCallback } from "react";
import { isAdmin } from "@/shell/access";
import { links } from "@/shell/links";
import { returnTo } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { InstagramConversationView } from "./InstagramConversationView";

/** For administrators. Anybody else has only conversations of their own. */
export function InstagramConversationScreen() {
  const { id } = useLocalSearchParams<{ id?: string | string[] }>();
  const { user } = useAuth();
  const isForbidden = !!user && !isAdmin(user);
  // Not in `useEffect`: the inbox may be laid below this page only after that.
  useFocusEffect(
    useCallback(() => void (isForbidden && returnTo(links.messages())), [isForbidden]),
  );
  if (!user || isForbidden) return null;
  const threadId = typeof id === "string" ? id : "";
  return <InstagramConversationView key={threadId} threadId={threadId} viewer={user} />;
}
