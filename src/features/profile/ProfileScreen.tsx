import { useRoute } from "expo-router";
import { useAuth } from "@/shell/session";
import { ProfileBody } from "./body";

/** Any player's profile. */
export function ProfileScreen() {
  // `useLocalSearchParams` decodes once more, and would make "50P" of a player called "50%50".
  const { id } = useRoute().params as { id: string };
  return <ProfileBody titled lookup={id} />;
}

/** The user's own profile, a page of the tab bar. */
export function OwnProfileScreen() {
  const { user } = useAuth();
  return user && <ProfileBody lookup={user.id} />;
}
