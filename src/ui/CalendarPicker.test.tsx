/*
 * Presses days and arrows around both limits and checks what is reported and what is disabled. The
 * value stays at 15 July throughout, because `onChange` is a mock.
 */
import { render, screen, userEvent } from "@testing-library/react-native";
import { CalendarPicker } from "./CalendarPicker";
import { ThemeProvider } from "./theme";

test("picks days, and turns months, only between the first and the last day", async () => {
  const onChange = jest.fn();
  const user = userEvent.setup();
  const limits = { minDay: "2025-07-10", maxDay: "2025-08-20" };
  await render(<CalendarPicker value="2025-07-15" onChange={onChange} {...limits} />, {
    wrapper: ThemeProvider,
  });
  const button = (name: string) => screen.getByRole("button", { name });

  expect(button("2025-07-15")).toBeSelected();
  expect(button("Previous month")).toBeDisabled();
  // The 9th lies before `minDay`, so this press must report nothing. 10 August is the last cell of
  // July's six-week grid, hence pickable without turning the page.
  await user.press(button("2025-07-09"));
  await user.press(button("2025-07-10"));
  await user.press(button("2025-08-10"));
  expect(onChange.mock.calls).toEqual([["2025-07-10"], ["2025-08-10"]]);

  // Picking a day of the next month has not turned the page.
  expect(button("2025-07-01")).toBeDisabled();
  await user.press(button("Next month"));
  expect(button("Next month")).toBeDisabled();
  expect(button("2025-08-21")).toBeDisabled();
  expect(button("Previous month")).toBeEnabled();
});
