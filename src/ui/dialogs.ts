import type { AlertButton } from "react-native";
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

let open: Dialog[] = [];
const watchers = new Set<() => void>();

function change(next: Dialog[]) {
  open = next;
  for (const watcher of watchers) watcher();
}

/** What the one `DialogHost` at the root draws. */
export const openDialogs = {
  get: () => open,
  watch(watcher: () => void) {
    watchers.add(watcher);
    return () => void watchers.delete(watcher);
  },
  close: (dialog: Dialog) => change(open.filter((other) => other !== dialog)),
};

/** Tells something that needs no answer. */
export function notify(title: string, message: string) {
  if (!nativeAlert(title, message))
    change([...open, { title, message, buttons: [{ text: "OK" }] }]);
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
  const buttons: DialogButton[] = [
    { text: "Cancel", style: "cancel", onPress: onCancel },
    { text: confirmLabel, style: destructive ? "destructive" : "default", onPress: onConfirm },
  ];
  if (!nativeAlert(title, message, buttons, onCancel)) {
    change([...open, { title, message, buttons, onDismiss: onCancel }]);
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
    change([...open, { title, buttons, list: true }]);
  }
}
