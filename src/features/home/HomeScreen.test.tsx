import { act, screen } from "@testing-library/react-native";
import { router } from "expo-router";
import { openApp, service } from "../../../test/openApp";

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test("blocks appear together, also when home was opened behind another page", async () => {
  const release = service.hold("/api/notices");
  await openApp("/song/412", "mina");
  await pass(2_000);
  await act(async () => router.back());
  await pass(500);
  expect(screen.queryByText("UPCOMING EVENTS")).toBeNull();
  release();
  await pass(100);
  expect(screen.getByText("UPCOMING EVENTS")).toBeOnTheScreen();
  expect(screen.getByText("Shoes on the pads, please")).toBeOnTheScreen();
});
