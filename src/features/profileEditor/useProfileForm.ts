import { useQueryClient } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import type { User } from "@/api/records/account";
import type { PlayerProfile } from "@/api/records/profile";
import { authApi } from "@/api/registry";
import { changesFrom } from "@/shell/edits";
import { useAuth } from "@/shell/session";
import { useForm } from "@/shell/useForm";
import {
  buildDirtyPayload,
  type ProfileChanges,
  type ProfileForm,
  userToForm,
  validateDob,
} from "./profileForm";

/** Whether the profile has these changes. A photo gets an address of its own. */
function isStored(changes: ProfileChanges, now: ProfileForm, before: ProfileForm) {
  const sent = userToForm(changes as User);
  return (Object.keys(changes) as (keyof ProfileForm)[]).every((field) =>
    sent.avatar.startsWith("data:") && field === "avatar"
      ? now.avatar !== before.avatar
      : now[field] === sent[field],
  );
}

/** The form as it stands, for the page and for the button in its header. */
export function useProfileForm() {
  const cache = useQueryClient();
  const { user, changeUser, refreshUser } = useAuth();
  const stored = userToForm(user);
  const form = useForm({
    name: "save-profile",
    item: user?.id ?? "",
    stored,
    async save(_, edits) {
      const changes = buildDirtyPayload(edits, stored);
      await authApi.updateMe(changes);
      return changes;
    },
    // The address that resets the password is among the changes.
    nowOrNever: true,
    recover:
      ({ edits }) =>
      async () => {
        const changes = buildDirtyPayload(edits, stored);
        return isStored(changes, userToForm(await authApi.me()), stored) ? changes : undefined;
      },
    failureTitle: "Could not save your profile",
    onSuccess(changes) {
      changeUser(changes);
      changeCached<PlayerProfile>(cache, { queryKey: ["profile"] }, (player) =>
        player.id === user?.id ? { ...player, ...changes } : player,
      );
      void refreshUser();
    },
  });
  const dobError = validateDob(form.values.date_of_birth);
  const edits = changesFrom(stored, form.values);
  const hasChanges = Object.keys(buildDirtyPayload(edits, stored)).length > 0;
  // Some edits can't be sent, and what is back as it was may have to be.
  return { ...form, dobError, canSave: (hasChanges || form.isDue) && !dobError };
}
