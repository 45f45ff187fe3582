/*
 * Shows one line for how a write went: an error hides any message, and with neither, nothing is
 * drawn.
 */
import { Outcome } from "./Outcome";
import { ErrorLine } from "./states";
import { Txt } from "./Txt";

type ToldProps = { error?: string | false | null; message?: string | false };

/** How a write has ended, in a plain line. */
export function Told({ error, message }: ToldProps) {
  // An empty string counts as no error.
  if (error) return <ErrorLine error={null} fallback={error} />;
  if (!message) return null;
  return (
    <Outcome stay spoken={message}>
      <Txt kind="small" color="success">
        {message}
      </Txt>
    </Outcome>
  );
}
