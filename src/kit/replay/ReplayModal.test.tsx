/*
 * Opens the replay window as a signed-in player and checks what it shows for a known play, for an
 * unknown one and for a link that has no player. Video, comments and sharing must come and go
 * independently of each other.
 */
import { screen, userEvent } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { share } from "@/platform/share";
import { commentsOf } from "../../../demo/world/comments";
import { playTopic } from "../../../demo/world/topics";
import { service } from "../../../test/openApp";
import { renderFor } from "../../../test/renderFor";
import { ReplayModal } from "./ReplayModal";

const url = "https://youtu.be/dQw4w9WgXcQ";
const onClose = jest.fn();

/**
 * Visible unless a test says otherwise, as `replay` is spread last.
 */
const open = (replay: Partial<ComponentProps<typeof ReplayModal>>) =>
  renderFor("mina", <ReplayModal visible onClose={onClose} {...replay} />);
/**
 * Undefined when no player is rendered, which the tests rely on.
 */
const video = () => screen.container.queryAll((view) => view.type === "WebView")[0];

test("a known play can be talked about and shared", async () => {
  const text = jest.spyOn(share, "text").mockResolvedValue("shared");
  const { show } = await open({ url, playId: 42, title: "" });
  expect(video()).toBeTruthy();
  screen.getByText("COMMENTS");
  screen.getByText("Replay clip");
  await userEvent.press(screen.getByRole("button", { name: "Share this replay" }));
  expect(text).toHaveBeenCalledWith(
    "Replay clip",
    "Watch this run\nhttps://tavoro.example/play/42",
  );
  await userEvent.press(screen.getByRole("button", { name: "Close" }));
  expect(onClose).toHaveBeenCalledTimes(1);

  await show(<ReplayModal visible={false} onClose={onClose} url={url} playId={42} />);
  expect(video()).toBeUndefined();
});

// An empty `playId` counts as no play, so only the video remains.
test("what a replay lacks leaves no gap", async () => {
  const { show } = await open({ url, playId: "" });
  expect(video()).toBeTruthy();
  expect(screen.queryByText("COMMENTS")).toBeNull();
  expect(screen.queryByRole("button", { name: "Share this replay" })).toBeNull();

  const { world } = service;
  // Any play with at least one comment will do. Its link isn't a YouTube one, so the comments must
  // appear without a video.
  const talkedOf = world.plays.all.find((play) => commentsOf(world).on(playTopic(world, play))[0]);
  await show(
    <ReplayModal visible onClose={onClose} url="https://clips.example/1" playId={talkedOf?.id} />,
  );
  expect(video()).toBeUndefined();
  await screen.findAllByLabelText("More options for this comment");
});
