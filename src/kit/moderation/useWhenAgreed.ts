import { useModeration } from "./ModerationProvider";

/**
 * For whatever the service refuses until the community guidelines have been agreed to, and `useGatedSend` doesn't send:
 * photo stories, status notes, events. Without it, people would have to press again.
 */
export function useWhenAgreed() {
  const { ensureGuidelinesAccepted } = useModeration();
  return (publish: () => void) =>
    void ensureGuidelinesAccepted().then((agreed) => {
      if (agreed) publish();
    });
}
