import { createDrafts, draftOf, useDraft } from "@/lib/drafts";
import { useAuth } from "@/shell/session";
import { buildDirtyPayload, type ProfileForm, userToForm, validateDob } from "./profileForm";
import { useSaveProfile } from "./queries";

type Edits = Partial<ProfileForm>;

const drafts = createDrafts<Edits>("profile", {});

/** What has been edited since it was sent. */
const unsent = (now: Edits, sent: Edits): Edits =>
  Object.fromEntries(
    Object.entries(now).filter(([field, value]) => value !== sent[field as keyof ProfileForm]),
  );

/**
 * The form as it stands, for the page and for the button in its header. Only edits are kept, so a record that is read
 * again meanwhile changes nothing that has been typed.
 */
export function useProfileForm() {
  const { user } = useAuth();
  const [edits, setEdits] = useDraft(drafts, user?.id);
  const save = useSaveProfile(() => setEdits((now) => unsent(now, edits)));
  const baseline = userToForm(user);
  const form: ProfileForm = { ...baseline, ...edits };
  const changes = buildDirtyPayload(form, baseline);
  const dobError = validateDob(form.date_of_birth);
  return {
    form,
    edit: (change: Edits) => setEdits((now) => ({ ...now, ...change })),
    discard: () => setEdits(() => ({})),
    /** Whether anything has been edited and not sent, even since this was drawn. */
    hasEdits: () => Object.keys(draftOf(drafts, user?.id)).length > 0,
    dobError,
    changes,
    canSave: Object.keys(changes).length > 0 && !dobError,
    save,
  };
}
