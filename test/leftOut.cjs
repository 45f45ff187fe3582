// Installed for a part of the router that the app leaves out. The router's test tools go without.
throw new Error("The app does without this package");
