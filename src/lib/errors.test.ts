import { errorText } from "./errors";

test.each([
  [new Error("The dojo is closed"), "The dojo is closed"],
  [new Error(" "), "Try again"],
  ["closed", "Try again"],
  // A Wi-Fi's log-in page in place of an answer, and an answer of another shape.
  [new SyntaxError("Unexpected token '<'"), "Try again"],
  [new TypeError("undefined is not a function"), "Try again"],
  // Android, for what its own code refuses and for a lost connection.
  [
    new Error("Call to function 'FileSystemFile.bytes' has been rejected.\n→ Caused by"),
    "Try again",
  ],
  [new Error("fetch failed: java.net.UnknownHostException: Unable to resolve host"), "Try again"],
])("%p is told as %j", (error, told) => {
  expect(errorText(error, "Try again")).toBe(told);
});
