import { onlineManager } from "@tanstack/react-query";
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import * as picker from "expo-image-picker";
import { queryClient } from "@/api/queryClient";
import { openDialogs } from "@/ui/dialogs";
import { openApp, press, sent, service } from "../openApp";

jest.mock("expo-image-picker");

export type Write = {
  /** Who is signed in, if it isn't who does most of the table. */
  as?: string;
  /** Prepares the world, and returns the page. */
  at: () => string;
  /** What is typed and pressed before. It isn't repeated after the failure, which has to leave it. */
  first?: () => Promise<unknown>;
  /** What was typed: it stays after a failure, and goes with the success. */
  typed?: string;
  presses: (string | RegExp)[];
  /** The presses that send it again, where those from before have left it to be sent. */
  again?: (string | RegExp)[];
  /** The beginning of the request whose answer is lost. */
  request: string;
  /** The result, once: a text, the name of a button, or whatever can be expected of the screen. */
  shows: string | RegExp | (() => void);
  /** The title of the notice that tells of the result. */
  tells?: string;
  /** Its failure changes nothing and says nothing. */
  isQuiet?: boolean;
  /** Pressed offline, it is sent later. All others fail at once. */
  waits?: boolean;
};

const { queries } = queryClient.getDefaultOptions();

beforeEach(() => {
  queryClient.setDefaultOptions({ queries: { ...queries, retry: false } });
  const granted = { granted: true } as never;
  const file = new File(["pixels"], "steps.png", { type: "image/png" });
  const chosen = { canceled: false, assets: [{ uri: "blob:steps", file }] } as never;
  jest.mocked(picker.requestCameraPermissionsAsync).mockResolvedValue(granted);
  jest.mocked(picker.requestMediaLibraryPermissionsAsync).mockResolvedValue(granted);
  jest.mocked(picker.launchCameraAsync).mockResolvedValue(chosen);
  jest.mocked(picker.launchImageLibraryAsync).mockResolvedValue(chosen);
});

afterEach(() => onlineManager.setOnline(true));

const expectOne = (shown: string | RegExp) =>
  expect(
    screen.queryByText(shown) ?? screen.getByRole("button", { name: shown }),
  ).toBeOnTheScreen();

export async function settle() {
  // The control that deals takes no second press at once.
  await act(() => jest.advanceTimersByTimeAsync(500));
  await waitFor(() => expect(queryClient.isFetching() + queryClient.isMutating()).toBe(0));
}

/** The last one of the name: a page's button may be called like that of its sheet. */
export async function pressLast(name: string | RegExp) {
  const button = (await screen.findAllByRole("button", { name })).at(-1);
  if (button) await userEvent.press(button);
}

/** Each write fails once, and once the service does the work and only its answer is lost. */
export const loseAnswers = (writes: Record<string, Write>, user = "mina") =>
  test.each(Object.entries(writes))(
    "%s is there once, whatever becomes of its answer",
    async (_, write) => {
      const { as = user, at, first, typed = "", presses, request, shows, tells, isQuiet } = write;
      const { again = presses } = write;
      const failure = "Planned failure 502";
      const expectResult = typeof shows === "function" ? shows : () => expectOne(shows);
      await openApp(at(), as);
      await first?.();
      await settle();

      service.next(request, { status: 502 });
      for (const name of presses) await pressLast(name);
      await settle();
      expect(screen.queryAllByText(failure)).toHaveLength(isQuiet ? 0 : 1);
      expect(expectResult).toThrow();
      if (typed) expect(screen.getByDisplayValue(typed)).toBeOnTheScreen();
      if (openDialogs.get().length) await press("OK");
      await settle();

      const lines = () => sent(new RegExp(`^${request}`)).map(([line]) => line);
      const before = lines().length;
      service.next(request, { status: 502, afterwards: true });
      for (const name of again) await pressLast(name);
      await waitFor(expectResult);
      await settle();
      await act(() => queryClient.refetchQueries({ type: "active" }));
      expectResult();
      if (typed) expect(screen.queryByDisplayValue(typed)).toBeNull();
      expect(screen.queryByText(failure)).toBeNull();
      expect(openDialogs.get().map(({ title }) => title)).toEqual(tells ? [tells] : []);
      const since = lines().slice(before);
      expect(since).toEqual([...new Set(since)]);
    },
  );

/** Each write is pressed offline. */
export const sendLater = (writes: Record<string, Omit<Write, "shows">>, user = "mina") =>
  test.each(Object.entries(writes))(
    "%s, pressed offline, is sent later only where that does no harm, and is otherwise told",
    async (_, { as = user, at, first, presses, request, waits }) => {
      await openApp(at(), as);
      await first?.();
      await screen.findAllByRole("button", { name: presses[0] });
      const before = sent(new RegExp(`^${request}`)).length;
      const count = () => sent(new RegExp(`^${request}`)).length - before;
      await act(async () => onlineManager.setOnline(false));
      for (const name of presses) await pressLast(name);
      await act(() => jest.advanceTimersByTimeAsync(500));
      expect(count()).toBe(0);
      expect(screen.queryAllByText(/You’re offline, so nothing was sent/)).toHaveLength(
        waits ? 0 : 1,
      );
      await act(async () => onlineManager.setOnline(true));
      await settle();
      expect(count()).toBe(waits ? 1 : 0);
    },
  );
