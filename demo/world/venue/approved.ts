/** Whom the venue has approved before the start. */
export const approved =
  "mina theo.pads kwon_ji luna-steps dax Saffron brickfoot otterly marisol holly_golightfoot santi juniper_w";

const applicants = "faye.d tobias night.bus anders walnut".split(" ");

/** Who has asked to come doesn't play there yet. */
export const isApplicant = ({ username }: { username: string }) => applicants.includes(username);
