import { useLocalSearchParams } from "expo-router";
import { useAuth } from "@/shell/session";
import { ProfileBody } from "./body";

/** Any player's profile. */
export function ProfileScreen() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  return <ProfileBody titled lookup={String(id ?? "")} />;
}

/** The user's own profile, a page of the tab bar. */
export function OwnProfileScreen() {
  const { user } = useAuth();
  return user && <ProfileBody lookup={user.id} />;
}
