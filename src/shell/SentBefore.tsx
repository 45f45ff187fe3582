import { unanswered } from "@/api/lostAnswers";
import { Notice } from "@/ui/states";

/** For a form whose failures are told elsewhere: beside its buttons, that its text is back although it has been sent. */
export const SentBefore = ({ error }: { error?: Error }) =>
  error === unanswered && <Notice text={error.message} />;
