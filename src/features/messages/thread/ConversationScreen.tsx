import { useLocalSearchParams } from "expo-router";
import { useAuth } from "@/shell/session";
import { ConversationView } from "./ConversationView";

export function ConversationScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { user } = useAuth();
  const conversationId = String([id].flat()[0] ?? "");
  // Words for one person must never stand ready to go to another.
  return (
    user && <ConversationView key={conversationId} conversationId={conversationId} viewer={user} />
  );
}
