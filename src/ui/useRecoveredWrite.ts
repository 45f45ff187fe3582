import { useEffect, useState } from "react";
import { useWrite } from "./useWrite";

/** A write that has failed, and may have taken effect all the same. */
class Unconfirmed extends Error {}

type Recovery<Input, Answer> = {
  mutationFn: (input: Input) => Promise<Answer>;
  /**
   * Called once after a failure: reads the state anew and returns the answer that was lost. Without one, the write has
   * really failed.
   */
  recover: (input: Input) => Promise<Answer | undefined>;
};

const recovering =
  <Input, Answer>({ mutationFn, recover }: Recovery<Input, Answer>) =>
  async (input: Input) => {
    try {
      return await mutationFn(input);
    } catch (error) {
      const found = await recover(input).catch(() => {
        throw new Unconfirmed(error instanceof Error ? error.message : "", { cause: error });
      });
      if (found === undefined) throw error;
      return found;
    }
  };

type RecoveredWriteOptions<Input, Answer> = Recovery<Input, Answer> &
  Parameters<typeof useWrite<Input, Answer>>[0];

/** For writes that take so long that their answer may get lost although the service has done the work. */
export function useRecoveredWrite<Input, Answer>(options: RecoveredWriteOptions<Input, Answer>) {
  const write = useWrite<Input, Answer>({ ...options, mutationFn: recovering(options) });
  return {
    ...write,
    /** Takes longer than people expect. */
    isSlow: useSlow(write.isPending),
    /** Whether the state could not be read after the failure: the write may have taken effect. */
    isUnconfirmed: write.error instanceof Unconfirmed,
  };
}

function useSlow(isPending: boolean) {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    if (!isPending) return;
    const timer = setTimeout(() => setSlow(true), 8_000);
    return () => {
      clearTimeout(timer);
      setSlow(false);
    };
  }, [isPending]);
  return isPending && isSlow;
}
