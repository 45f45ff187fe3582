/*
 * Drives the sign-off sheet of one event through the whole app, against a service whose answers
 * can be held back, refused or lost. The tests change the requirements in the service's world
 * directly, so the app learns of it only with its next fetch. What counts at the end is both what
 * stands on the screen and which sign requests were sent.
 */
import { act, fireEvent, screen, userEvent } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { eventsOf } from "../../../../demo/world/events";
import { account, openApp, press, sent, service } from "../../../../test/openApp";

/** Asks for a video, a packing list, a waiver and the house rules. */
const camp = () => {
  const found = eventsOf(service.world).find(({ title }) => title === "Two-day training camp");
  if (!found) throw new Error("There is no camp");
  return found;
};

async function openSheet() {
  await openApp(`/events/${camp().id}`, "mina");
  await press("Sign off");
}
/**
 * Typing adds to what the field already holds, so a field with text in it has to be cleared first.
 */
const fill = async (label: string, text: string) =>
  userEvent.type(await screen.findByLabelText(label), text);
const agree = () => userEvent.press(screen.getByRole("checkbox"));
const isThere = async (text: string | RegExp) =>
  expect(await screen.findByText(text)).toBeOnTheScreen();

/**
 * Each key is a field of the request, with the label to find its input by and the text to type.
 * The space after the name is there to show that texts are sent trimmed.
 */
const waiver = {
  signed_name: ["Full legal name", "Mina Example "],
  date_of_birth: ["Date of birth (YYYY-MM-DD)", "1998-04-21"],
  address: ["Address", "Dock 1"],
  emergency_name: ["Name", "Bo"],
  emergency_relationship: ["Relationship", "friend"],
  emergency_phone: ["Phone number", "+44 1"],
};

test("leads through all documents, and keeps what is typed", async () => {
  await openSheet();
  await isThere("Step 1 of 4");
  await press("Continue");
  await isThere(/^A towel/);
  await press("Continue");
  for (const [label, text] of Object.values(waiver)) await fill(label as string, text as string);
  // Every field is filled by now, so the missing tick alone keeps the button disabled.
  expect(screen.getByRole("button", { name: "Sign waiver" })).toBeDisabled();
  await agree();
  const born = screen.getByLabelText("Date of birth (YYYY-MM-DD)");
  await userEvent.clear(born);
  // Read as year, month and day, these digits give 2104-19-98.
  await userEvent.type(born, "21041998");
  await isThere(/^There is no such day/);
  // The year is taken from the end and put in front. Nothing more fits there, or the last digits would go.
  for (const text of ["2104", "192104", "19982104"]) await fireEvent.changeText(born, text);
  expect(born).toHaveDisplayValue("19982104");
  expect(born).toHaveProp("maxLength", 8);
  // The year is right now, but 21 stands where the month belongs, so the waiver still can't be
  // signed.
  expect(screen.getByRole("button", { name: "Sign waiver" })).toBeDisabled();
  await userEvent.clear(born);
  await userEvent.type(born, "19980421");
  const request = "POST /api/events";
  // The answer is held from before the press until refuse() is called, so the next typing happens
  // while the request is under way.
  const refuse = service.hold(request, { status: 409, body: { error: "Not today" } });
  await press("Sign waiver");
  // A correction would be lost.
  await fill("Address", "!");
  await act(async () => refuse());
  await isThere("Not today");
  await press("Close");
  // Nothing is signed yet, so the sheet opens at its first step again. The typed texts have
  // outlasted the closing, but the tick has to be set anew.
  await press("Sign off");
  await press("Continue");
  await press("Continue");
  await agree();
  await press("Sign waiver");

  await isThere("Step 4 of 4");
  const email = account("mina").email;
  // The "!" typed during the request must not show up here: the address is still expected to be
  // "Dock 1".
  const texts = Object.entries(waiver).map(([field, [, text]]) => [field, text?.trim()]);
  expect(sent(/^POST .*sign$/).at(-1)?.[1]).toEqual({
    agree: true,
    email,
    ...Object.fromEntries(texts),
  });
  await press("Close");
  // The waiver is signed and the house rules are the next document to sign, so this opening skips
  // the first three steps.
  await press("Sign off");
  await isThere("Step 4 of 4");
  await fill("Type your full name to sign", "Mina");
  await agree();
  // The service does the work, and its answer is lost.
  service.next(request, { status: 502, afterwards: true });
  await press("Agree & sign");
  await isThere("You're confirmed!");
  // One refused waiver, one accepted waiver and one signature for the rules. The lost answer adds
  // no fourth, because the app looks the signature up instead of sending it again.
  expect(sent(/^POST .*sign$/)).toHaveLength(3);
});

test("a signature that comes late leaves the next opening alone", async () => {
  const { requirements } = camp();
  // With the waiver signed beforehand, the sheet opens straight at the house rules.
  for (const { signed, kind } of requirements) if (kind === "waiver") signed.add(account("mina"));
  await openSheet();
  await fill("Type your full name to sign", "Mina");
  await agree();
  const answer = service.hold("POST /api/events");
  await press("Agree & sign");
  await press("Close");
  await press("Sign off");
  // The signature arrives after the sheet was opened a second time. It marks the document as
  // signed, but the guest stays on that step until they press "Continue".
  await act(async () => answer());
  await isThere("Signed — nothing more to do here.");
  await press("Continue");
  await isThere("You're confirmed!");
});

test("a failure that comes late is told, although the sheet has begun anew", async () => {
  const { requirements } = camp();
  // Takes out the waiver, the third of four. No signature comes before the rules then, so the
  // second opening starts at step 1 of 3.
  requirements.splice(2, 1);
  await openSheet();
  await press("Continue");
  await press("Continue");
  await fill("Type your full name to sign", "Mina");
  await agree();
  const fail = service.hold("POST /api/events", { status: 409, body: { error: "Not today" } });
  await press("Agree & sign");
  await press("Close");
  await press("Sign off");
  await isThere("Step 1 of 3");
  await act(async () => fail());
  await isThere("Not today");
});

test("what the host changes meanwhile is never signed unread, nor does it move the guest on", async () => {
  const { requirements } = camp();
  await openSheet();
  await press("Continue");
  await press("Continue");
  await fill("Full legal name", "Mina");
  // The video and the packing list go while the waiver is open. The same document stays open with
  // its typed name, and merely its number changes from 3 of 4 to 1 of 2.
  requirements.splice(0, 2);
  await act(() => queryClient.refetchQueries({ queryKey: ["event"] }));
  await isThere("Step 1 of 2");
  expect(screen.getByLabelText("Full legal name")).toHaveDisplayValue("Mina");

  // Now the open waiver itself goes, which leaves the house rules as the one step.
  requirements.shift();
  await act(() => queryClient.refetchQueries({ queryKey: ["event"] }));
  await fill("Type your full name to sign", "Mina");
  await agree();
  // No refetch follows, so the guest still sees the old text when they press the button. The check
  // before signing has to notice the difference.
  Object.assign(requirements[0] ?? {}, { body: "You pay for every broken pad." });
  await press("Agree & sign");
  await isThere(/^The host has changed this text/);
  await isThere("You pay for every broken pad.");
  // The tick was given to the old words, so it doesn't carry over to the new ones.
  expect(screen.getByRole("button", { name: "Agree & sign" })).toBeDisabled();
  expect(sent(/^POST .*sign$/)).toEqual([]);
  await agree();
  await press("Agree & sign");
  await isThere("You're confirmed!");
});
