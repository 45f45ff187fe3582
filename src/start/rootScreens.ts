type RootScreen = {
  name: string;
  title?: string;
  headerShown?: boolean;
  headerBackTitle?: string;
};

/** The pages of the root stack that need more than its defaults; they may set a better title when they know it. */
export const rootScreens: RootScreen[] = [
  { name: "(drawer)", headerShown: false },
  { name: "(auth)", headerShown: false },
  { name: "post/[id]", headerShown: false },
  { name: "clear/[id]", title: "New clear", headerBackTitle: "Back" },
  { name: "upscore/[id]", title: "Upscore", headerBackTitle: "Back" },
  { name: "play/[id]", title: "Score", headerBackTitle: "Back" },
  { name: "song/[id]", title: "Song", headerBackTitle: "Songs" },
];
