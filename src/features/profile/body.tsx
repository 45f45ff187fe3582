export { ProfileBody } from "./ProfileBody";
