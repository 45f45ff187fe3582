export { RegisterScreen as default } from "@/shell/signin/RegisterScreen";
