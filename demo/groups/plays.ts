import { type AddGroup, refuse } from "../service.ts";
import { asPlay } from "../world/plays.ts";

/** Single plays, open to everybody who has their link. */
export const addPlays: AddGroup = (app, world) => {
  app.get("/api/social/plays/lookup", (c) => {
    const { song_title, mode, level, score, user_id = "" } = c.req.query();
    const play = world()
      .plays.of(user_id)
      .findLast(({ chart, result }) => {
        const facts = [chart.song.title, chart.mode, chart.level, result.score];
        return String(facts) === String([song_title, mode, level, score]);
      });
    return play ? c.json(asPlay(play)) : refuse(404, "No such play");
  });

  app.get("/api/social/plays/:id", (c) => {
    const play = world().plays.play(c.req.param("id"));
    return play ? c.json(asPlay(play)) : refuse(404, "No such play");
  });
};
