import { userEvent } from "@testing-library/react-native";
import { screen } from "expo-router/testing-library";
import { openApp, service } from "../../../test/openApp";

const press = async (name: string, role: "button" | "link" = "button") =>
  userEvent.press(await screen.findByRole(role, { name }));

test("a look at the registration costs nobody what they typed", async () => {
  await openApp("/login");
  await userEvent.type(await screen.findByLabelText("Username"), "mina");
  await press("Register", "link");
  await screen.findByText("Create your account");
  await press("Log in", "link");
  expect(await screen.findByLabelText("Username")).toHaveDisplayValue("mina");
});

test("a reset link that got no answer can be checked again", async () => {
  service.next("/api/auth/reset-password/verify", { status: 502, body: "" });
  await openApp("/reset-password?token=old");
  await press("Try again");
  expect(await screen.findByText(/^That reset link is not valid/)).toBeOnTheScreen();
  expect(screen.queryByText("Try again")).toBeNull();
});
