import { confirmAsync } from "@/ui/dialogs";

/** Asks the staff before a step that can't be undone. */
export const confirmAdmin = (title: string, message: string) =>
  confirmAsync(title, message, { confirmLabel: "Confirm", destructive: true });
