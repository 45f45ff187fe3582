import { type AddGroup, caller } from "../service.ts";

export const addMessages: AddGroup = (app, world) => {
  app.get("/api/messages/conversations", (c) => {
    const user = caller(c);
    const [first, second] = world().accounts.slice(8);
    const conversations =
      user.username === "mina"
        ? [
            { id: 1, kind: "direct", title: first?.username, unread_count: 2 },
            { id: 2, kind: "squad", title: "Thursday doubles", member_count: 6, unread_count: 5 },
            { id: 3, kind: "direct", title: second?.username, unread_count: 0 },
          ]
        : [];
    return c.json({ conversations });
  });
};
