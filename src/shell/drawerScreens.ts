/** The pages of the signed-in area, by the name of their route. All others lie above it and go with "Back". */
export const drawerScreens = ["(tabs)", "activity", "blocked-users", "changelog", "posts"] as const;

export const tabScreens = ["index", "feed", "songs"] as const;
