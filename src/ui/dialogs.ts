import type { AlertButton } from "react-native";
import { NotSent, Unconfirmed } from "@/api/lostAnswers";
import { currentSession, SessionOver, watchSessions } from "@/api/session";
import { errorText } from "@/lib/errors";
import { createStore } from "@/lib/store";
import { watchAppFocus } from "@/platform/appFocus";
import { nativeAlert } from "@/platform/nativeAlert";

export type DialogButton = Pick<AlertButton, "text" | "style"> & { onPress?: () => void };
export type OpenDialog = {
  title: string;
  message?: string;
  buttons: DialogButton[];
  onDismiss?: () => void;
  /** One button below the other, for a menu. */
  list?: boolean;
};

/** Rendered by the one `DialogHost` at the root. */
export const openDialogs = createStore<readonly OpenDialog[]>([]);
const open = (dialog: OpenDialog) => openDialogs.set((others) => [...others, dialog]);

export const closeDialog = (dialog: OpenDialog) =>
  openDialogs.set((all) => all.filter((other) => other !== dialog));

// A question meant for somebody who has signed out must not be answered by the next user.
watchSessions(() => {
  const unanswered = openDialogs.get();
  openDialogs.set(() => []);
  for (const { onDismiss } of unanswered) onDismiss?.();
});

/** Shows a message that needs no answer. */
export function notify(title: string, message: string) {
  if (!nativeAlert(title, message)) open({ title, message, buttons: [{ text: "OK" }] });
}

/**
 * Shows why something failed, unless the user who started it has signed out. Where nobody can tell whether it has, the
 * title doesn't claim it.
 */
export function notifyFailure(title: string, error: unknown, fallback = "Please try again.") {
  if (error instanceof SessionOver) return;
  const reason = errorText(error, fallback);
  const question = `${title.replace(/\.$/, "")}?`;
  if (error instanceof Unconfirmed) notify("Perhaps done", `${question} ${reason}`);
  else notify(title, reason);
}

/** For what fails quietly: only that nothing was sent is told. */
export const notifyUnsent = (title: string, error: unknown) =>
  error instanceof NotSent && notifyFailure(title, error);

type ConfirmOptions = {
  confirmLabel?: string;
  cancelLabel?: string;
  destructive?: boolean;
  onCancel?: () => void;
  /** Tells questions apart that say the same. */
  about?: string;
};

/** The words of the open questions. */
const asked = new Set<string>();
// Android never shows, nor answers, a question that comes just as the app is left.
watchAppFocus(() => asked.clear());

/** Asks before anything costly or destructive. A double tap asks once. */
export function confirmAction(
  title: string,
  message: string,
  onConfirm: () => void,
  options: ConfirmOptions = {},
) {
  const { confirmLabel = "OK", cancelLabel = "Cancel", destructive, onCancel, about } = options;
  const session = currentSession();
  const question = [title, message, about].join();
  if (asked.has(question)) return onCancel?.();
  asked.add(question);
  const cancel = () => {
    asked.delete(question);
    onCancel?.();
  };
  const confirm = () => {
    asked.delete(question);
    // The phone's native dialog stays open after a sign-out.
    if (!session.isOver()) onConfirm();
  };
  const buttons: DialogButton[] = [
    { text: cancelLabel, style: "cancel", onPress: cancel },
    { text: confirmLabel, style: destructive ? "destructive" : "default", onPress: confirm },
  ];
  if (!nativeAlert(title, message, buttons, cancel)) {
    open({ title, message, buttons, onDismiss: cancel });
  }
}

/** `confirmAction` as a promise. */
export function confirmAsync(
  title: string,
  message: string,
  options: Omit<ConfirmOptions, "onCancel"> = {},
) {
  return new Promise<boolean>((resolve) => {
    confirmAction(title, message, () => resolve(true), {
      ...options,
      onCancel: () => resolve(false),
    });
  });
}

/** A short menu. Always our own dialog: Android's native alert drops every button after the third. */
export function chooseAction(title: string, buttons: DialogButton[]) {
  if (buttons.some((button) => button.style !== "cancel" && button.onPress)) {
    open({ title, buttons, list: true });
  }
}
