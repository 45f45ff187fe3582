import type { AlertButton } from "react-native";
import { currentSession, SessionOver, watchSessions } from "@/api/session";
import { errorText } from "@/lib/errors";
import { createStore } from "@/lib/store";
import { nativeAlert } from "@/platform/nativeAlert";

export type DialogButton = Pick<AlertButton, "text" | "style"> & { onPress?: () => void };
export type Dialog = {
  title: string;
  message?: string;
  buttons: DialogButton[];
  onDismiss?: () => void;
  /** One button below the other, for a menu. */
  list?: boolean;
};

/** What the one `DialogHost` at the root draws. */
export const openDialogs = createStore<readonly Dialog[]>([]);
const open = (dialog: Dialog) => openDialogs.set((others) => [...others, dialog]);

export const closeDialog = (dialog: Dialog) =>
  openDialogs.set((all) => all.filter((other) => other !== dialog));

// A question to somebody who has signed out is none to the next one.
watchSessions(() => {
  const unanswered = openDialogs.get();
  openDialogs.set(() => []);
  for (const { onDismiss } of unanswered) onDismiss?.();
});

/** Tells something that needs no answer. */
export function notify(title: string, message: string) {
  if (!nativeAlert(title, message)) open({ title, message, buttons: [{ text: "OK" }] });
}

/** Tells why something did not work, unless whoever asked for it has signed out. */
export function notifyFailure(title: string, error: unknown, fallback = "Please try again.") {
  if (!(error instanceof SessionOver)) notify(title, errorText(error, fallback));
}

export type ConfirmOptions = {
  confirmLabel?: string;
  destructive?: boolean;
  onCancel?: () => void;
};

/** Asks before something that costs or destroys. */
export function confirmAction(
  title: string,
  message: string,
  onConfirm: () => void,
  { confirmLabel = "OK", destructive = false, onCancel }: ConfirmOptions = {},
) {
  const session = currentSession();
  const confirm = () => {
    // The phone's own dialog outlasts a sign-out.
    if (!session.isOver()) onConfirm();
  };
  const buttons: DialogButton[] = [
    { text: "Cancel", style: "cancel", onPress: onCancel },
    { text: confirmLabel, style: destructive ? "destructive" : "default", onPress: confirm },
  ];
  if (!nativeAlert(title, message, buttons, onCancel)) {
    open({ title, message, buttons, onDismiss: onCancel });
  }
}

/** The same question for code that waits for the answer. */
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

/** A short menu. The phone's own alert would drop every button after the third, so it is always ours. */
export function chooseAction(title: string, buttons: DialogButton[]) {
  if (buttons.some((button) => button.style !== "cancel" && button.onPress)) {
    open({ title, buttons, list: true });
  }
}
