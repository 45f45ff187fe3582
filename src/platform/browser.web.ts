import { maybeCompleteAuthSession } from "expo-web-browser";

const open = async (url: string) => {
  window.open(url, "_blank", "noopener");
};

export const browser = {
  completeLogin: () => void maybeCompleteAuthSession(),
  openInApp: open,
  close: () => {},
  canOpen: async (_url: string) => true,
  openOutside: open,
};
