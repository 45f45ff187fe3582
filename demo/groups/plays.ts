/*
 * Serves single plays, by id or by their facts, together with the comments on them. Comment routes
 * come from shared helpers, which get the play's topic through the same lookup as the play itself.
 */
import { type Call, type Endpoints, refuse } from "../call.ts";
import { addComments, deleteComment } from "../talk.ts";
import { asPlay } from "../world/plays.ts";
import { playTopic } from "../world/topics.ts";

/** Single plays, which don't require a sign-in. */
export const endpoints: Endpoints = (app, world) => {
  const asked = (c: Call) => world().plays.play(c.req.param("id")) ?? refuse(404, "No such play");

  app.get("/api/social/plays/:id", (c) => c.json(asPlay(asked(c))));

  app.get("/api/social/plays/lookup", (c) => {
    const { song_title, mode, level, score, user_id = "" } = c.req.query();
    const play = world()
      .plays.of(user_id)
      .findLast(({ chart, result }) => {
        // Arrays turn into comma-joined text, so the play's numeric level 18 equals the query's
        // "18". Of several equal plays the last in the list wins.
        const facts = [chart.song.title, chart.mode, chart.level, result.score];
        return String(facts) === String([song_title, mode, level, score]);
      });
    return play ? c.json(asPlay(play)) : refuse(404, "No such play");
  });

  addComments(app, world, "/api/social/plays", (c) => playTopic(world(), asked(c)));
  app.delete("/api/social/plays/comments/:comment", deleteComment(world));
};
