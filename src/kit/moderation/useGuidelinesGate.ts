import { useCallback, useEffect, useMemo, useRef, useState } from "react";
import type { User } from "@/api/records/account";
import { apiClient } from "@/api/registry";
import { watchSessions } from "@/api/session";

/** Nobody's words reach others before they have agreed to the community guidelines. */
export function useGuidelinesGate(user: User | null) {
  const agreed = user?.guidelines_accepted !== false;
  const [guidelinesAccepted, setAccepted] = useState(agreed);
  const [guidelinesVisible, setVisible] = useState(false);
  /** Those who want to write and wait for the sheet's outcome. */
  const waiters = useRef<((accepted: boolean) => void)[]>([]);

  const userId = user?.id;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another user starts with their own answer
  useEffect(() => setAccepted(agreed), [agreed, userId]);

  const answerAll = useCallback((accepted: boolean) => {
    const waiting = waiters.current;
    waiters.current = [];
    for (const answer of waiting) answer(accepted);
  }, []);

  // Nobody waits for ever: neither when the screens are built anew, nor for the answer of somebody else.
  useEffect(() => {
    const stop = watchSessions(() => {
      setVisible(false);
      answerAll(false);
    });
    return () => {
      stop();
      answerAll(false);
    };
  }, [answerAll]);

  useEffect(() => {
    apiClient.setApiErrorObserver(({ code }) => {
      if (code !== "guidelines_required") return;
      setAccepted(false);
      setVisible(true);
    });
    return () => apiClient.setApiErrorObserver();
  }, []);

  const ensureGuidelinesAccepted = useCallback(() => {
    if (guidelinesAccepted) return Promise.resolve(true);
    setVisible(true);
    return new Promise<boolean>((resolve) => waiters.current.push(resolve));
  }, [guidelinesAccepted]);

  const resolveGuidelines = useCallback(
    (accepted: boolean) => {
      setVisible(false);
      if (accepted) setAccepted(true);
      answerAll(accepted);
    },
    [answerAll],
  );

  const markGuidelinesAccepted = useCallback(() => setAccepted(true), []);

  return useMemo(
    () => ({
      guidelinesAccepted,
      ensureGuidelinesAccepted,
      guidelinesVisible,
      resolveGuidelines,
      markGuidelinesAccepted,
    }),
    [
      guidelinesAccepted,
      ensureGuidelinesAccepted,
      guidelinesVisible,
      resolveGuidelines,
      markGuidelinesAccepted,
    ],
  );
}
