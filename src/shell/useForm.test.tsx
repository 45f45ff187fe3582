/*
 * Mounts a small venue editor over useForm and FormSheet and drives it as a user would, by labels
 * and buttons, with a mocked save. Rendering it again with another venue plays a fresh read, and
 * rendering null plays leaving the form. Edits live in a store outside the component, so an editor
 * that is mounted again finds them. In the last group a variable holds the record as others have
 * left it, and the form reads it before each save.
 */
import { act, fireEvent, screen, userEvent, waitFor } from "@testing-library/react-native";
import { refusal } from "@/api/lostAnswers";
import { changeSession } from "@/api/session";
import { allDrafts } from "@/lib/drafts";
import { Field } from "@/ui/Field";
import { Txt } from "@/ui/Txt";
import { press } from "../../test/openApp";
import { renderFor } from "../../test/renderFor";
import { FormSheet } from "./FormSheet";
import { useForm } from "./useForm";

type Venue = { name: string; city: string; known?: string };
type Save = (values: Venue, edits: Partial<Venue>, keep: (part: Partial<Venue>) => void) => unknown;

const stored: Venue = { name: "Dojo", city: "Busan" };
const onClose = jest.fn();
let save: jest.Mock<Promise<void> | undefined, Parameters<Save>>;
/**
 * Edits outlast a test, as they are kept by user and record. A new number for each test gives it a
 * record without any.
 */
let item = 0;
beforeEach(() => {
  save = jest.fn();
  onClose.mockClear();
  item++;
});

type EditorProps = { venue?: Venue; isNew?: boolean; present?: () => Promise<Venue | undefined> };

function Editor({ venue = stored, isNew, present }: EditorProps) {
  const form = useForm({
    name: `save-venue ${item}`,
    item: isNew ? undefined : item,
    stored: venue,
    present,
    // The async wrapper turns an error that a mock throws at once into a rejection, and a missing
    // result into a promise.
    save: async (...sent: Parameters<Save>) => save(...sent),
  });
  return (
    <FormSheet form={form} title="Venue" saveLabel="Save" onClose={onClose}>
      <Field label="Name" {...form.bind("name")} />
      {form.isDue && <Txt>due</Txt>}
      <Field label="City" {...form.bind("city", (text) => text.toUpperCase())} />
    </FormSheet>
  );
}

const open = (props: EditorProps = {}) => renderFor("mina", <Editor {...props} />);
const type = (label: string, text: string) => userEvent.type(screen.getByLabelText(label), text);
const shown = () => ["Name", "City"].map((label) => screen.getByLabelText(label).props.value);

/** The next save waits for the test's answer. */
function hold() {
  const answer = Promise.withResolvers<void>();
  save.mockReturnValueOnce(answer.promise);
  return answer;
}

test("a read changes what hasn't been touched, and a failed save nothing", async () => {
  const { show } = await open();
  await type("Name", "!");
  await show(<Editor venue={{ name: "Arcade", city: "Seoul" }} />);
  expect(shown()).toEqual(["Dojo!", "Seoul"]);
  save.mockRejectedValueOnce(new Error("Closed today"));
  await press("Save");
  expect(await screen.findByText("Closed today")).toBeOnTheScreen();
  expect(shown()).toEqual(["Dojo!", "Seoul"]);
  await press("Save");
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  // The whole form, then only what was edited: the city came from a read, so it isn't among the
  // edits. The failed save has used up nothing, and the second press sends the same.
  const sent = [{ name: "Dojo!", city: "Seoul" }, { name: "Dojo!" }, expect.any(Function)];
  expect(save.mock.calls).toEqual([sent, sent]);
});

test("a failure, and what others have changed or deleted, is told until the next save", async () => {
  const name = "Arcade";
  const present = jest.fn<Promise<Venue | undefined>, []>(async () => stored);
  await open({ present });
  await type("Name", "!");
  save.mockRejectedValueOnce(refusal("This name is taken"));
  await press("Save");
  await screen.findByText("This name is taken");
  await type("Name", "!");
  expect(screen.getByText("This name is taken")).toBeOnTheScreen();
  // The edit began over "Dojo" and the record now says "Arcade", so the form refuses before it
  // calls save.
  present.mockResolvedValue({ ...stored, name });
  await press("Save");
  await screen.findByText(/^The same has been changed/);
  expect(screen.queryByText("This name is taken")).toBeNull();
  await type("Name", "!");
  expect(screen.getByText(/^The same has been changed/)).toBeOnTheScreen();
  // An undefined record stands for a deleted one.
  present.mockResolvedValue(undefined);
  await press("Save");
  await screen.findByText(/^This has been deleted/);
  await type("Name", "!");
  expect(screen.getByText(/^This has been deleted/)).toBeOnTheScreen();
});

test("what is typed during a save keeps the form open", async () => {
  const { show } = await open();
  await type("Name", "!");
  const { resolve } = hold();
  await press("Save");
  // Back to what is stored until the answer comes.
  await userEvent.clear(screen.getByLabelText("Name"));
  await type("Name", "Dojo");
  // The read brings what this save has stored. "Dojo", typed since, now differs from it and
  // remains as an edit, so the form isn't done when the answer comes.
  await show(<Editor venue={{ ...stored, name: "Dojo!" }} />);
  await act(async () => resolve());
  expect(shown()).toEqual(["Dojo", "Busan"]);
  expect(onClose).not.toHaveBeenCalled();
});

test("a new record is made once, whatever is typed meanwhile", async () => {
  await open({ isNew: true });
  await type("Name", "!");
  const { resolve } = hold();
  await press("Save");
  // A form without an item is locked while it saves. Otherwise this text would count as typed
  // since the press and keep the form open, and another press would make a second record.
  await fireEvent.changeText(screen.getByLabelText("Name"), "Dojo!?");
  expect(shown()).toEqual(["Dojo!", "Busan"]);
  await act(async () => resolve());
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  // The edits are gone with the save, so the form shows again what a new record begins with.
  expect(shown()).toEqual(["Dojo", "Busan"]);
});

test("what is back where it began is still to be saved, if something else was sent for it", async () => {
  await open();
  await type("Name", "!");
  save.mockRejectedValueOnce(new Error("No answer"));
  await press("Save");
  await screen.findByText("No answer");
  await userEvent.clear(screen.getByLabelText("Name"));
  await type("Name", "Dojo");
  // "Dojo!" may have been stored although the save failed. So "Dojo" has to be sent even though it
  // equals the stored name: nothing counts as edited, but a save is due.
  expect(screen.getByText("due")).toBeOnTheScreen();
  await press("Save");
  expect(save).toHaveBeenLastCalledWith(stored, { name: "Dojo" }, expect.any(Function));
  await waitFor(() => expect(screen.queryByText("due")).toBeNull());
});

test("closing asks while there are changes, and what was typed back is none, also later", async () => {
  const { show } = await open();
  await type("Name", "!");
  // Twice, as the back key can be pressed: one question.
  await press("Close");
  await press("Close");
  expect(onClose).not.toHaveBeenCalled();
  await press("Discard");
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(shown()).toEqual(["Dojo", "Busan"]);

  await userEvent.clear(screen.getByLabelText("Name"));
  await type("Name", "Dojo");
  // Nothing differs from the stored record, so the form closes without a question.
  await press("Close");
  expect(onClose).toHaveBeenCalledTimes(2);
  // The typed "Dojo" was dropped when it matched the stored name. Had it been kept, it would now
  // hide "Arcade" as an edit.
  await show(<Editor venue={{ ...stored, name: "Arcade" }} />);
  expect(shown()).toEqual(["Arcade", "Busan"]);
});

test("a form that opens with edits in it says so, unless they are all that a new record has", async () => {
  const line = "Unsaved changes from earlier.";
  const { show } = await open();
  await type("Name", "!");
  expect(screen.queryByText(line)).toBeNull();
  // Unmounts the editor, but its edits stay in the store.
  await show(null);
  await show(<Editor />);
  expect(screen.getByText(line)).toBeOnTheScreen();
  await press("Discard them");
  await press("Discard");
  expect(shown()).toEqual(["Dojo", "Busan"]);
  // The line is about edits found on opening, so one typed afterwards doesn't bring it back.
  await type("Name", "?");
  expect(screen.queryByText(line)).toBeNull();

  await show(null);
  // A new record has a key of its own, so the "Dojo?" left in the stored one doesn't show up here.
  await show(<Editor isNew />);
  await type("Name", "!");
  await show(null);
  await show(<Editor isNew />);
  expect(shown()).toEqual(["Dojo!", "Busan"]);
  expect(screen.queryByText(line)).toBeNull();
});

test("what a save has done before a log-out ended it is known when its author is back", async () => {
  await open();
  await type("Name", "!");
  const { promise, resolve } = Promise.withResolvers<void>();
  save.mockImplementationOnce(async (_values, _edits, keep) => {
    await promise;
    keep({ known: "first" });
  });
  await press("Save");
  // The session ends before the save goes on, so keep is called only after the log-out and must
  // still reach the draft of the user who pressed.
  await act(async () => {
    changeSession();
    resolve();
  });
  // Looks into the draft store itself, as the session of this form is over.
  expect(JSON.stringify([...allDrafts.get()])).toContain('"first"');
});

test("a new record whose save failed half-way goes on as it was, also when the form is opened anew", async () => {
  const { show } = await open({ isNew: true });
  await type("Name", "!");
  save.mockImplementationOnce((_values, _edits, keep) => {
    keep({ known: "first" });
    throw new Error("Closed today");
  });
  await press("Save");
  await screen.findByText("Closed today");
  await show(null);
  // For a new record, keep stores all that was sent as edits, with the untouched city. So "Busan"
  // wins over the "Seoul" that this opening begins with, and the second save continues the same
  // record.
  await show(<Editor isNew venue={{ name: "Hall", city: "Seoul" }} />);
  await press("Save");
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(save.mock.lastCall?.[0]).toEqual({ name: "Dojo!", city: "Busan", known: "first" });
});

describe("a save over the record as it is now", () => {
  let now: Venue;
  // Reads the variable at each call, so a test changes the record on the server by assigning to
  // it.
  const present = jest.fn(async () => now);
  const overtaken = /^The same has been changed/;
  beforeEach(() => {
    now = stored;
  });

  test("is refused once for what others have put into an edited field, whatever was read since", async () => {
    const { show } = await open({ present });
    await type("Name", "!");
    now = { name: "Arcade", city: "Seoul" };
    // The form has now read "Arcade", but the name was edited over "Dojo". A read alone doesn't
    // tell the user, so the first save is still refused.
    await show(<Editor venue={now} present={present} />);
    await type("City", "!");
    await press("Save");
    expect(await screen.findByText(overtaken)).toBeOnTheScreen();
    // Now the city, edited over "Seoul", is overtaken as well. The name isn't reported again,
    // because the first refusal has told of "Arcade".
    now = { ...now, city: "Jeju" };
    await press("Save");
    // Both were told of now.
    await press("Save");
    await waitFor(() => expect(onClose).toHaveBeenCalled());
    // A single call: both refused presses ended before save.
    expect(save.mock.calls.map(([values]) => values)).toEqual([{ name: "Dojo!", city: "SEOUL!" }]);
  });

  test("is refused, too, for what is typed while the present is being read", async () => {
    await open({ present });
    await type("Name", "!");
    const read = Promise.withResolvers<Venue>();
    present.mockReturnValueOnce(read.promise);
    await press("Save");
    // Only the name was edited at the press. The answer below says "Seoul" where "BUSAN!" was
    // typed over "Busan", so the edits have to be compared as they are when the read is back.
    await type("City", "!");
    await act(async () => read.resolve({ ...now, city: "Seoul" }));
    expect(await screen.findByText(overtaken)).toBeOnTheScreen();
    expect(save).not.toHaveBeenCalled();
  });

  test("a stored one takes only its edits along, and leaves the rest to others", async () => {
    await open({ present });
    await type("Name", "!");
    save.mockImplementationOnce((_values, _edits, keep) => {
      keep({ known: "first" });
      throw new Error("Closed today");
    });
    await press("Save");
    await screen.findByText("Closed today");
    // Unlike a new record, a stored one keeps only the noted part besides its edits. The untouched
    // city therefore follows the record to "Seoul".
    now = { ...now, city: "Seoul" };
    await press("Save");
    await waitFor(() => expect(onClose).toHaveBeenCalled());
    expect(save.mock.lastCall?.[0]).toEqual({ name: "Dojo!", city: "Seoul", known: "first" });
  });

  test("takes nothing that was saved here for somebody else’s", async () => {
    const { show } = await open({ present });
    await type("Name", "!");
    const { resolve } = hold();
    await press("Save");
    await type("Name", "? ");
    // The record holds the name that this form has just sent. It differs from the "Dojo" the edit
    // began with, but must not count as a change by others.
    now = { ...now, name: "Dojo!" };
    await act(async () => resolve());
    await press("Save");
    await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
    // The record has the name without the space that was sent. The next edit begins over what was
    // read, "Dojo!?", so this difference causes no refusal either.
    now = { ...now, name: "Dojo!?" };
    await show(<Editor venue={now} present={present} />);
    await type("Name", "2");
    await press("Save");
    await waitFor(() => expect(onClose).toHaveBeenCalledTimes(2));
    expect(save.mock.calls.map(([{ name }]) => name)).toEqual(["Dojo!", "Dojo!? ", "Dojo!?2"]);
  });

  test("nor what a refused save has stored of it", async () => {
    await open({ present });
    await type("Name", "!");
    save.mockImplementationOnce(async () => {
      // The save stores the name and fails all the same. What is sent is noted before save is
      // called, so the next press recognizes "Dojo!" as its own and goes through.
      now = { ...now, name: "Dojo!" };
      throw refusal("Closed today");
    });
    await press("Save");
    await screen.findByText("Closed today");
    await type("Name", "?");
    await press("Save");
    await waitFor(() => expect(onClose).toHaveBeenCalled());
    expect(save.mock.lastCall?.[0]).toEqual({ name: "Dojo!?", city: "Busan" });
  });
});
