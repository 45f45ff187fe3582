import { type AddGroup, refuse } from "../service.ts";
import { asPerson } from "../world/accounts.ts";

/** Who follows whom. */
export const addFollows: AddGroup = (app, world) => {
  app.get("/api/social/following/:userId", (c) => {
    const user = world().account(c.req.param("userId")) ?? refuse(404, "No such player");
    return c.json([...user.follows].flatMap((id) => world().account(id) ?? []).map(asPerson));
  });
};
