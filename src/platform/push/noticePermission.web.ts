/*
 * Answers for notices from the bench's phone state: asking grants at once, and without a grant
 * `answer` tells "open" from "refused".
 */
import { phoneState } from '../bench/phoneState';
import type { NoticePermission } from './noticePermission.types';

export const noticePermission: NoticePermission = {
  async state() {
    const { granted, answer } = phoneState.get().push;
    if (granted) return 'granted';
    return answer ? 'open' : 'refused';
  },
  async ask() {
    phoneState.set({ push: { granted: true, answer: true } });
    return true;
  },
};
