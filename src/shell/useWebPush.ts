const status = {
  supported: false,
  active: false,
  syncing: false,
  permission: "unsupported",
  error: "",
} as const;

/** Push messages are the website's: on the phone there is nothing to switch on, and the screens offer nothing. */
export const useWebPush = () => status;
