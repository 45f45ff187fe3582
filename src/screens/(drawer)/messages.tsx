export { Messages as default } from "@/start/Messages";
