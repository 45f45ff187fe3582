/**
 * Judges a sign-up form: name and email are measured without their outer spaces, the password
 * exactly as it was typed.
 */
export type Registration = {
  username: string;
  email: string;
  password: string;
  confirmation: string;
};

export function isValidRegistration({ username, email, password, confirmation }: Registration) {
  const name = username.trim();
  return (
    name.length >= 2 &&
    name.length <= 30 &&
    /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email.trim()) &&
    password.length >= 4 &&
    confirmation === password
  );
}
