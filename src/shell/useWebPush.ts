const status = {
  supported: false,
  active: false,
  syncing: false,
  permission: "unsupported",
  error: "",
} as const;

/** Only the website supports web push. On the phone the screens hide their push settings. */
export const useWebPush = () => status;
