/*
 * Drives both video components with a fake web view, whose props the tests call as the phone would
 * and whose injected scripts all land in one mock. Listeners for Back and for the app's state are
 * caught by spies, so that a test can fire them itself. The cases cover leaving the full screen,
 * pausing, touches, and the replacement of a page whose process has ended.
 */
import { act, render, screen, userEvent } from "@testing-library/react-native";
import { AppState, BackHandler, Pressable } from "react-native";
import { VideoFile } from "./VideoFile";
import { VideoFrame } from "./VideoFrame";

/**
 * Jest lifts `jest.mock` above the imports, and its factory may use an outer variable only if the
 * name starts with "mock".
 */
const mockInject = jest.fn();
jest.mock("react-native-webview", () => {
  const { useImperativeHandle } = jest.requireActual("react");
  const { View } = jest.requireActual("react-native");
  return {
    WebView({ ref, ...props }: { ref: unknown }) {
      useImperativeHandle(ref, () => ({ injectJavaScript: mockInject }));
      // Passing the props on lets a test call `onMessage` or `onRenderProcessGone` on the element
      // it finds.
      return <View testID="page" {...props} />;
    },
  };
});

const page = () => screen.getByTestId("page");
const player = (isInFront = true) => (
  <VideoFrame src="https://video.example/1?a=1" isInFront={isInFront} />
);
const file = (isInFront = true) => (
  <VideoFile uri="https://video.example/1.mp4" isInFront={isInFront} />
);

test.each([
  ["player", player, "pauseVideo"],
  ["file", file, "pause()"],
])(
  "Back leaves the full screen of a %s once, and it pauses when the app or its page is left",
  async (_, video, pause) => {
    const remove = jest.fn();
    const listenToBack = jest
      .spyOn(BackHandler, "addEventListener")
      .mockClear()
      .mockReturnValue({ remove });
    const listenToFocus = jest.spyOn(AppState, "addEventListener");
    const { rerender } = await render(video());
    // Back must keep its usual effect until the page has told of a full screen.
    expect(listenToBack).not.toHaveBeenCalled();

    await act(() => page().props.onMessage({ nativeEvent: { data: "fullscreen" } }));
    const [, pressBack] = listenToBack.mock.lastCall ?? [];
    // True tells React Native that the press is dealt with, so it doesn't also leave the page. The
    // handler ends the full screen state too, which removes the listener.
    await act(() => expect(pressBack?.({} as never)).toBe(true));
    expect(mockInject).toHaveBeenLastCalledWith(expect.stringContaining("exitFullscreen"));
    expect(remove).toHaveBeenCalled();

    const [, changeState] = listenToFocus.mock.lastCall ?? [];
    changeState?.("background");
    expect(mockInject).toHaveBeenLastCalledWith(expect.stringContaining(pause));

    // Cleared, so that the next check sees one hiding and one return: exactly one script may come
    // of both, since coming back injects nothing.
    mockInject.mockClear();
    await rerender(video(false));
    await rerender(video());
    expect(mockInject.mock.calls).toEqual([[expect.stringContaining(pause)]]);
  },
);

test("a touch on a player leaves the card around it alone", async () => {
  const open = jest.fn();
  await render(<Pressable onPress={open}>{player()}</Pressable>);
  await userEvent.press(page());
  expect(open).not.toHaveBeenCalled();
});

test("a player that Android has ended is replaced once the app is in front, and starts at a touch", async () => {
  const listenToFocus = jest.spyOn(AppState, "addEventListener");
  await render(player());
  const ended = page();
  expect(ended.props.mediaPlaybackRequiresUserAction).toBe(false);
  AppState.currentState = "background";
  await act(async () => void ended.props.onRenderProcessGone());
  // Still the same element, as nothing is replaced in the background. Only "active" brings a new
  // one.
  expect(page() === ended).toBe(true);
  const [, changeState] = listenToFocus.mock.lastCall ?? [];
  await act(async () => changeState?.("active"));
  expect(page() === ended).toBe(false);
  expect(page().props.mediaPlaybackRequiresUserAction).toBe(true);
});
