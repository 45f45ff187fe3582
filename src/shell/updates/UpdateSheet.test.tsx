/*
 * Renders the banner and the sheet on one shared updater, as both have to follow the same state.
 * The installer is mocked and `fetch` answers with a manifest, while the hook and the updater
 * behind it are real. Build 42 against the running 41 makes an update available.
 */
import { act, screen, userEvent } from "@testing-library/react-native";
import { AppState, type AppStateStatus } from "react-native";
import { packageInstaller } from "@/platform/packageInstaller";
import { renderFor } from "../../../test/renderFor";
import { UpdateBanner } from "./UpdateBanner";
import { UpdateSheet } from "./UpdateSheet";
import { useAutoUpdate } from "./useAutoUpdate";

jest.mock("@/platform/packageInstaller", () => ({
  packageInstaller: {
    version: "1.0.0",
    build: "41",
    download: async () => "file:///new.apk",
    remove: async () => {},
    // Matches the manifest's "AB", because the expected checksum is put in lower case before the
    // comparison.
    sha256: async () => "ab",
    open: jest.fn(async () => {}),
  },
}));

const onClose = jest.fn();

function Home() {
  const updater = useAutoUpdate({ checkOnMount: true });
  return (
    <>
      <UpdateBanner updater={updater} onPress={() => {}} />
      <UpdateSheet visible updater={updater} onClose={onClose} />
    </>
  );
}

async function openHome(mandatory = false) {
  const latest = { version: "1.1.0", versionCode: 42, apkUrl: "/a.apk", sha256: "AB", mandatory };
  globalThis.fetch = async () => Response.json(latest);
  await renderFor(undefined, <Home />);
  // The check runs on mount, so this waits until its answer has arrived.
  await screen.findByText("Download update");
}

test("the buttons lead to the installer, and coming back from it offers the update again", async () => {
  // Has to be in place before the render, or the listener added there would not be recorded.
  const listen = jest.spyOn(AppState, "addEventListener");
  await openHome();
  expect(screen.getByText("Tap to download and install")).toBeOnTheScreen();
  await userEvent.press(screen.getByText("Download update"));
  expect(screen.queryByText(/^Tap to download/)).toBeNull();
  await userEvent.press(await screen.findByText("Install now"));
  expect(await screen.findByText("Opening Android installer…")).toBeOnTheScreen();
  expect(screen.queryByText("Later")).toBeNull();
  expect(packageInstaller.open).toHaveBeenCalled();

  // Takes the listener that was added last, so a later one from another component would break this
  // test.
  const tell = listen.mock.lastCall?.[1] as (state: AppStateStatus) => void;
  // Leaves the app and comes back `ms` later by a clock that only moves between the two calls.
  const leaveFor = (ms: number) =>
    act(async () => {
      const clock = jest.spyOn(Date, "now").mockReturnValue(1_000_000);
      tell("background");
      clock.mockReturnValue(1_000_000 + ms);
      tell("active");
      clock.mockRestore();
    });
  // An absence of 20 ms doesn't count as a visit to the installer, but one of 3 seconds does.
  await leaveFor(20);
  expect(screen.getByText("Installing…")).toBeOnTheScreen();
  await leaveFor(3000);
  expect(screen.getByText("Download update")).toBeOnTheScreen();
});

test("only an update that is not mandatory can be put off", async () => {
  await openHome();
  await userEvent.press(screen.getByText("Later"));
  await userEvent.press(screen.getByLabelText("Close"));
  expect(onClose).toHaveBeenCalledTimes(2);
  // Otherwise the first sheet's buttons would still be found below.
  await screen.unmount();

  await openHome(true);
  expect(screen.queryByText("Later")).toBeNull();
  expect(screen.queryByLabelText("Close")).toBeNull();
});
