/*
 * Renders the player with the web view replaced by a plain view that keeps its props. So the test
 * can read the HTML given to the page, send the page's messages by hand, and see which scripts the
 * player injects in answer.
 */
import { act, render, screen } from "@testing-library/react-native";
import { AppState, BackHandler } from "react-native";
import { VideoFile } from "./VideoFile";

/**
 * Jest lifts `jest.mock` above the imports, and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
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

test("an address adds nothing to the page, Back leaves the full screen, and Home pauses", async () => {
  const listenToBack = jest.spyOn(BackHandler, "addEventListener");
  const listenToFocus = jest.spyOn(AppState, "addEventListener");
  await render(<VideoFile uri={`https://film.example/a?b&c="><script>`} />);
  const { source, onMessage } = screen.getByTestId("page").props;
  expect(source.html).toContain(
    '<video src="https://film.example/a?b&amp;c=&quot;&gt;&lt;script&gt;" poster=""',
  );

  await act(() => onMessage({ nativeEvent: { data: "fullscreen" } }));
  const [, pressBack] = listenToBack.mock.lastCall ?? [];
  // True marks the press as handled; otherwise React Native would go on to listeners added
  // earlier, and then to the default action.
  await act(() => expect(pressBack?.({} as never)).toBe(true));
  expect(mockInject).toHaveBeenLastCalledWith(expect.stringContaining("exitFullscreen"));

  const [, changeState] = listenToFocus.mock.lastCall ?? [];
  changeState?.("background");
  expect(mockInject).toHaveBeenLastCalledWith(expect.stringContaining("pause()"));
});
