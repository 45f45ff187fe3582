export { ForgotPasswordScreen as default } from "@/shell/signin/ForgotPasswordScreen";
