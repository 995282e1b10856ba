export { default } from '../transaction';
