export { AuthLayout as default } from "@/shell/signin/AuthFrame";
