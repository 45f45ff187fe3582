/** Whom the venue has approved before the start. */
export const approved =
  "mina theo.pads kwon_ji luna-steps dax Saffron brickfoot otterly marisol holly_golightfoot santi juniper_w";

/** Who has asked to come. They don't play there yet. */
export const applicants = "faye.d tobias night.bus anders walnut";
