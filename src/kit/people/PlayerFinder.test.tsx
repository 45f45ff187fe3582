/*
 * Types names into a `PlayerFinder` rendered for "mina" and checks who is offered. `Finder` holds
 * the text, which the component leaves to its parent, and marks "dax" as taken; pressing a row
 * hands the username to `choose`.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { useState } from "react";
import { press, service } from "../../../test/openApp";
import { renderFor } from "../../../test/renderFor";
import { FoundPlayer } from "./FoundPlayer";
import { PlayerFinder } from "./PlayerFinder";

const choose = jest.fn();

function Finder() {
  const [text, setText] = useState("");
  const taken = service.world.accounts.find(({ username }) => username === "dax")?.id;
  return (
    <PlayerFinder
      text={text}
      onChangeText={setText}
      placeholder="Name"
      taken={[taken]}
      nobody={(term) => `Nobody is ${term}`}
    >
      {(player) => (
        <FoundPlayer player={player} action="Add" onPress={() => choose(player.username)} />
      )}
    </PlayerFinder>
  );
}

const type = (text: string) => userEvent.type(screen.getByLabelText("Name"), text);

test("whoever has been chosen isn't offered", async () => {
  await renderFor("mina", <Finder />);
  await type("dax");
  expect(await screen.findByText("Nobody is dax")).toBeOnTheScreen();
});

test("blocked players are found, too", async () => {
  await renderFor("mina", <Finder />);
  // As the rows show it.
  await type("@grumble");
  // The whole row is one button, so its name starts with the player and ends with the action.
  await press(/^@grumble.*Add$/);
  expect(choose).toHaveBeenCalledWith("grumble");
});

test("a failed search doesn't say that there is nobody", async () => {
  await renderFor("mina", <Finder />);
  // With the cache's own attempts.
  for (let search = 0; search < 3; search++) service.next("/api/auth/search", { status: 500 });
  await type("walnut");
  // The button appears only after the queued failures are used up, and the waits between attempts
  // need the longer timeout. Pressing it searches again, this time with an answer.
  await userEvent.press(
    await screen.findByRole("button", { name: "Try again" }, { timeout: 9_000 }),
  );
  await press(/^@walnut.*Add$/);
}, 15_000);
