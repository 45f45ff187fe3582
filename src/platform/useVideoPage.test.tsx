import { act, render, screen } from "@testing-library/react-native";
import { AppState, BackHandler } from "react-native";
import { VideoFile } from "./VideoFile";
import { VideoFrame } from "./VideoFrame";

const mockInject = jest.fn();
jest.mock("react-native-webview", () => {
  const { useImperativeHandle } = jest.requireActual("react");
  const { View } = jest.requireActual("react-native");
  return {
    WebView({ ref, ...props }: { ref: unknown }) {
      useImperativeHandle(ref, () => ({ injectJavaScript: mockInject }));
      return <View testID="page" {...props} />;
    },
  };
});

test.each([
  ["player", <VideoFrame key="player" src="https://video.example/1?a=1" />, "pauseVideo"],
  ["file", <VideoFile key="file" uri="https://video.example/1.mp4" />, "pause()"],
])(
  "Back leaves the full screen of a %s once, and it pauses when the app is left",
  async (_, video, pause) => {
    const remove = jest.fn();
    const listenToBack = jest
      .spyOn(BackHandler, "addEventListener")
      .mockClear()
      .mockReturnValue({ remove });
    const listenToFocus = jest.spyOn(AppState, "addEventListener");
    await render(video);
    expect(listenToBack).not.toHaveBeenCalled();

    const tell = (data: string) =>
      act(() => screen.getByTestId("page").props.onMessage({ nativeEvent: { data } }));
    await tell("fullscreen");
    const [, pressBack] = listenToBack.mock.lastCall ?? [];
    await act(() => expect(pressBack?.({} as never)).toBe(true));
    expect(mockInject).toHaveBeenLastCalledWith(expect.stringContaining("exitFullscreen"));
    expect(remove).toHaveBeenCalled();

    const [, changeState] = listenToFocus.mock.lastCall ?? [];
    changeState?.("background");
    expect(mockInject).toHaveBeenLastCalledWith(expect.stringContaining(pause));
  },
);
