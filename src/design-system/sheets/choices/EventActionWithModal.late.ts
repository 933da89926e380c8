export { EventActionWithModal } from './EventActionWithModal';
