/*
 * Expected requests of heroApi, which saves its slides as forms.
 */
import type { Requests } from "./types";

/**
 * Appended by reference, without a file name.
 */
const photo = { uri: "file:///photo.png", name: "photo.png", type: "image/png" };
/**
 * Has no name, so "hero.jpg" is expected beside it.
 */
const bytes = new Blob(["x"]);

/**
 * The fields follow a fixed order, not that of the object, with the image last. A sort_order of 0
 * and an empty subtitle are sent. `update` sends just what it is given: {active: false} becomes
 * the single field "0".
 */
export const heroApi: Requests = [
  ["slides", [], "GET /api/hero"],
  ["allSlides", [], "GET /api/hero/all"],
  [
    "create",
    [
      {
        image: photo,
        active: true,
        slug: "open-day",
        sort_order: 0,
        cta_label: "Go",
        link: "/events",
        subtitle: "",
        title: "Open day",
      },
    ],
    "POST /api/hero",
    {
      form: [
        ["title", "Open day"],
        ["subtitle", ""],
        ["link", "/events"],
        ["cta_label", "Go"],
        ["sort_order", "0"],
        ["slug", "open-day"],
        ["active", "1"],
        ["image", photo],
      ],
      timeoutMs: 30_000,
    },
  ],
  [
    "update",
    ["a/b", { active: false }],
    "PUT /api/hero/a%2Fb",
    { form: [["active", "0"]], timeoutMs: 30_000 },
  ],
  [
    "update",
    [3, { image: bytes }],
    "PUT /api/hero/3",
    { form: [["image", bytes, "hero.jpg"]], timeoutMs: 30_000 },
  ],
  ["delete", ["a/b"], "DELETE /api/hero/a%2Fb"],
];
