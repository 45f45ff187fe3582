/*
 * Checks that posts, comments, notes, skill suggestions, lists and shoes are there once after a
 * lost answer, with mina signed in. What an entry needs, such as a post to delete, is put into the
 * demo world by at, and the page then loads it from the service. Most of the entries type a text,
 * which must survive the failure and leave its field with the success.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { feedOf } from "../../demo/world/feed/feed";
import { account, press, service, type } from "../openApp";
import { loseAnswers, type Write } from "./loseAnswers";

/**
 * Writes the post straight into the world, without a request, and returns its path. Each call
 * makes another post, so it belongs inside at.
 */
const publish = (username: string, content: string) =>
  `/post/${feedOf(service.world).post(account(username), { content, images: [] }).id}`;

const lantern = () => service.world.songs.find("Paper Lantern", "Single", 9);
const openChart = () => `/song/${lantern()?.id}`;

/**
 * Shared by two entries, because one press sends two requests: the first makes the list and the
 * second puts the chart in it. The entries differ only in the request that fails, told apart by
 * the slash at the end of the prefix.
 */
const newList = {
  at: openChart,
  async first() {
    await press("Save chart to a list");
    await press("New list");
    await type("List name", "Later");
  },
  typed: "Later",
  presses: ["Create + save"],
  // The list must be there and also be selected. Two selected lists of that name would make
  // getByRole throw.
  shows: () =>
    expect(screen.getByRole("button", { name: /^Later/, selected: true })).toBeOnTheScreen(),
};

const writes: Record<string, Write> = {
  "a post with a photo": {
    at: () => "/posts",
    async first() {
      await type("What's on your mind?", "Good evening");
      await press("Attach photos");
    },
    typed: "Good evening",
    presses: ["Post"],
    request: "POST /api/social/posts",
    shows: "Good evening",
  },
  "a deleted post": {
    // "Delete" is pressed twice, first in the menu and then to confirm. pressLast takes the last
    // button of that name, should both be on the screen.
    at: () => publish("mina", "Forget this"),
    presses: ["More options for this post", "Delete", "Delete"],
    request: "DELETE /api/social/posts",
    shows: () => expect(screen.queryByText("Forget this")).toBeNull(),
  },
  "a comment": {
    at: () => publish("dax", "Hello"),
    first: () => type("Add a comment", "Likewise"),
    typed: "Likewise",
    presses: ["Post comment"],
    request: "POST /api/social/posts",
    shows: "Likewise",
  },
  "a note": {
    at: openChart,
    first: () => type(/^Add a note/, "Mind the gap"),
    typed: "Mind the gap",
    presses: ["Post"],
    request: "POST /api/song-admin/charts",
    shows: "Mind the gap",
  },
  "a suggestion of skills": {
    // Changes the song in the world before the page opens, so that the page loads it as changed.
    at() {
      Object.assign(lantern()?.song ?? {}, { phoenix2Exclusive: true });
      return openChart();
    },
    // The typed text is only a search, yet it is held to the same rule: it stays with the chosen
    // chip after a failure, and goes when the suggestion is sent.
    async first() {
      await press("Suggest skill chips");
      await type("Search skill chips", "long r");
      await press(/^(Add|Remove) Endless runs$/);
    },
    typed: "long r",
    presses: ["Send skill suggestion for admin review"],
    request: "POST /api/song-admin/charts",
    shows: "Pending review",
  },
  "a new list with a chart": { ...newList, request: "POST /api/songs/lists" },
  "a chart in a new list": { ...newList, request: "POST /api/songs/lists/" },
  "a new pair of shoes": {
    at: () => "/profile",
    // Two fields are filled, but typed names just the model, so that is the one checked after the
    // failure.
    async first() {
      await press("Shoes", "tab");
      await press("＋ ADD");
      await userEvent.type(await screen.findByLabelText("Make"), "Aunt Joy");
      await userEvent.type(screen.getByLabelText("Model"), "Knitted twice");
    },
    typed: "Knitted twice",
    presses: ["ADD TO CABINET"],
    request: "POST /api/piugame/shoes",
    shows: /Knitted twice/,
  },
};

loseAnswers(writes);
