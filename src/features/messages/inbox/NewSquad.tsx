/*
 * Offers a floating button that opens a dialog for a squad's name, creates the squad and goes to
 * its conversation. The name is a draft kept outside the dialog, so cancelling and opening again
 * brings it back. It is emptied only once a squad of that name has been created.
 */
import { useState } from "react";
import { createDrafts, useDraft } from "@/lib/drafts";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { Dialog } from "@/ui/Dialog";
import { Field } from "@/ui/Field";
import { FloatingButton } from "./FloatingButton";
import { useCreateSquad } from "./queries";

/**
 * Made once for the module and read by user id, so the text outlives the dialog, which is
 * unmounted on closing.
 */
const names = createDrafts("new-squad", "");

/** The button for a new squad and the question for its name. */
export function NewSquad() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <FloatingButton
        icon="person.2.fill"
        label="New squad"
        bottom={88}
        onPress={() => setOpen(true)}
      />
      {isOpen && <SquadDialog onClose={() => setOpen(false)} />}
    </>
  );
}

function SquadDialog({ onClose }: { onClose: () => void }) {
  const { user } = useAuth();
  const [name, setName] = useDraft(names, user?.id);
  // The trimmed name is what is checked and sent, while the field keeps the text as typed: " Crew
  // " creates "Crew".
  const title = name.trim();
  // Clears the draft only if it still holds the created name. If it has become "Crew 2" in the
  // meantime, it stays.
  const { write, isPending, error, editing } = useCreateSquad(user?.id, (created) =>
    setName((now) => (now.trim() === created ? "" : now)),
  );
  // The keyboard's return key calls this too, past the disabled button, so an empty title has to
  // be stopped here. If the answer has no conversation id, the dialog closes and no page opens.
  const create = () => {
    if (!title) return;
    write(title, ({ conversation }) => {
      onClose();
      if (conversation?.id) openPath(links.conversation(conversation.id));
    });
  };
  return (
    <Dialog
      title="New squad"
      text="Name it now — add members from the squad screen once you are in."
      confirmLabel="Create squad"
      disabled={!title}
      busy={isPending}
      error={error}
      errorText="Could not create the squad."
      onConfirm={create}
      onClose={onClose}
    >
      <Field
        autoFocus
        value={name}
        onChangeText={editing(setName)}
        placeholder="Squad name"
        autoCapitalize="words"
        maxLength={60}
        returnKeyType="done"
        onSubmitEditing={create}
      />
    </Dialog>
  );
}
