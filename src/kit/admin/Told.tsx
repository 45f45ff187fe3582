/*
 * Shows the error of a write, else its message, else nothing: an error wins if both are given.
 */
import { Outcome } from "@/ui/Outcome";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";

type ToldProps = { error?: string | false | null; message?: string | false };

/** How a write has ended, in a plain line. */
export function Told({ error, message }: ToldProps) {
  // The words are ready, so they go in as the fallback, without an error object.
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
