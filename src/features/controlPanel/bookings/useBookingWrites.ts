import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { changeCached } from "@/api/cache";
import type { BookingsAdminView } from "@/api/records/adminBookings";
import { confirmAdmin } from "@/kit/admin/confirmAdmin";
import { unlessDone } from "@/kit/admin/unlessDone";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { adminBookingsQuery, fetchBookings } from "./queries";

type Deed<Answer> = {
  /** Of the button that shows the wait. */
  key: string;
  question: readonly [title: string, message: string];
  send: () => Promise<Answer>;
  /** Finds in a fresh list what a lost answer would have told. Nothing, if it wasn't done. */
  find: (view: BookingsAdminView) => Answer | undefined;
  /** Whether the question would be another one by now. */
  isOther?: (view: BookingsAdminView) => boolean;
  /** What the panel shows then, until it is read anew. */
  after: (view: BookingsAdminView, answer: Answer) => BookingsAdminView;
  done?: (answer: Answer) => string;
  failed: string;
};

/** What the panel's buttons do, each after a question. */
export function useBookingWrites() {
  const client = useQueryClient();
  const { busy, run, banner } = useAdminWrites("bookings");
  const [pressed, setPressed] = useState("");
  return {
    banner,
    /** The pressed button shows the wait, and all others rest. */
    stateOf: (key: string) => ({
      busy: busy && pressed === key,
      disabled: busy && pressed !== key,
    }),
    async ask<Answer>(deed: Deed<Answer>) {
      const { key, question, find, isOther, after, send, ...job } = deed;
      const [title, message] = question;
      if (!(await confirmAdmin(title, message))) return;
      setPressed(key);
      run<Answer>({
        ...job,
        send: () =>
          unlessDone(
            async () => {
              const view = await fetchBookings();
              return isOther?.(view) || find(view);
            },
            () => "This has changed meanwhile. Please look at it again.",
            send,
          ),
        recover: () => async () => find(await fetchBookings()),
        onSuccess: (answer) =>
          changeCached<BookingsAdminView>(client, adminBookingsQuery, (view) =>
            after(view, answer),
          ),
      });
    },
  };
}

export type BookingWrites = ReturnType<typeof useBookingWrites>;
