import { useCallback, useEffect, useMemo, useRef, useState } from "react";
import { apiClient } from "@/api/registry";
import { watchSessions } from "@/api/session";
import { useAuth } from "@/shell/session";

/** Players agree to the community guidelines before anything they write is published. */
export function useGuidelinesGate() {
  const { user, changeUser } = useAuth();
  const guidelinesAccepted = user?.guidelines_accepted !== false;
  const [guidelinesVisible, setVisible] = useState(false);
  /** The writes that wait for the sheet to close. */
  const waiters = useRef<((accepted: boolean) => void)[]>([]);

  // In the user's record, which outlives a change of language.
  const setAccepted = useCallback(
    (guidelines_accepted: boolean) => changeUser({ guidelines_accepted }),
    [changeUser],
  );

  const answerAll = useCallback((accepted: boolean) => {
    const waiting = waiters.current;
    waiters.current = [];
    for (const answer of waiting) answer(accepted);
  }, []);

  // Ends all waits when the screens are rebuilt, and when somebody else signs in.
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
  }, [setAccepted]);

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
    [answerAll, setAccepted],
  );

  const markGuidelinesAccepted = useCallback(() => setAccepted(true), [setAccepted]);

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
