/*
 * Tests the mark that `useMake` keeps with a draft: whether its text was sent and no answer came.
 * A small `Composer` sends through a promise that each test settles itself, or leaves open.
 * `openAnew` then plays a restart of the app, after which only the stored mark can bring the line
 * back.
 */
import { onlineManager } from "@tanstack/react-query";
import { act, screen, userEvent } from "@testing-library/react-native";
import { TimedOut } from "@/api/client";
import { refusal } from "@/api/lostAnswers";
import { queryClient } from "@/api/queryClient";
import { Button } from "@/ui/Button";
import { Field } from "@/ui/Field";
import { ErrorLine } from "@/ui/states";
import { press } from "../../test/openApp";
import { renderFor } from "../../test/renderFor";
import { useMake } from "./useMake";

const line = /^This was sent, but no answer came/;
/**
 * Part of the mark's key, which is `make 1` in the first test, `make 2` in the next. No test reads
 * a mark that an earlier one left.
 */
let item = 0;
let answer: PromiseWithResolvers<void>;
beforeEach(() => {
  item++;
  answer = Promise.withResolvers();
});
// The manager is shared by the tests, and two cases below leave it offline.
afterEach(() => onlineManager.setOnline(true));

function Composer() {
  const { write, error, editing } = useMake({
    name: "make",
    item,
    mutationFn: () => answer.promise,
    recover: () => async () => undefined,
  });
  return (
    <>
      <Field label="Text" onChangeText={editing(() => undefined)} />
      <Button label="Send" onPress={() => write()} />
      {error && <ErrorLine error={error} fallback="" />}
    </>
  );
}

const type = () => userEvent.type(screen.getByLabelText("Text"), "!");

/** Of the app, only what people have typed is left, and what is known of that. */
async function openAnew(show: (what: React.ReactNode) => Promise<unknown>) {
  // Unmounting comes first, so that the new `Composer` starts without the old one's state. With
  // the mutation cache cleared as well, `writing.error` is empty and the line can only come from
  // the mark.
  await show(null);
  queryClient.getMutationCache().clear();
  await show(<Composer />);
}

test("what was sent before the app was closed is told until somebody types", async () => {
  const { show } = await renderFor("mina", <Composer />);
  await type();
  await openAnew(show);
  expect(screen.queryByText(line)).toBeNull();
  await press("Send");
  // While it is on its way.
  await type();
  // The second round shows that being told once does not use up the mark. Only typing clears it.
  for (const _ of ["today", "tomorrow"]) {
    await openAnew(show);
    expect(screen.getByText(line)).toBeOnTheScreen();
  }
  await type();
  expect(screen.queryByText(line)).toBeNull();
  await openAnew(show);
  expect(screen.queryByText(line)).toBeNull();
});

test.each(["", ", also while a press waits"])(
  "text typed after a lost answer is unsent%s",
  async (waits) => {
    const { show } = await renderFor("mina", <Composer />);
    await press("Send");
    await act(async () => answer.reject(new TimedOut()));
    // With `waits` the app goes offline, so the next press is pending but has sent nothing. Typing
    // must clear the mark even then, which is what `isWaiting` in `edited` is for.
    await act(async () => onlineManager.setOnline(!waits));
    if (waits) await press("Send");
    await type();
    await openAnew(show);
    expect(screen.queryByText(line)).toBeNull();
  },
);

test.each<[string, boolean, () => void]>([
  ["answered", false, () => answer.resolve()],
  ["refused", false, () => answer.reject(refusal("Too long"))],
  ["not sent yet", false, () => onlineManager.setOnline(false)],
  ["without an answer", true, () => answer.reject(new TimedOut())],
])("what is %s leaves a line: %s", async (_, isTold, happen) => {
  const { show } = await renderFor("mina", <Composer />);
  // Runs before the press, so the write meets a promise that is already settled, or a connection
  // that is already gone.
  await act(async () => happen());
  await press("Send");
  await act(async () => {});
  await openAnew(show);
  expect(!!screen.queryByText(line)).toBe(isTold);
});
