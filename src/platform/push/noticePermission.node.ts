export { noticePermission } from './noticePermission.web';
