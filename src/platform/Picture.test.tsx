/*
 * Makes a capturable picture fail to load and checks that `onEnd` is still called, exactly once,
 * so that a caller waiting for it can go on.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { Picture } from "./Picture";

test("a picture that can't be loaded keeps nobody waiting", async () => {
  const onEnd = jest.fn();
  await render(<Picture source="https://a.example/1.png" canBeCaptured onEnd={onEnd} />);
  const [image] = screen.container.queryAll(({ type }) => type === "Image");
  await fireEvent(image as never, "error");
  expect(onEnd).toHaveBeenCalledTimes(1);
});
