import type { CXAttachmentMetaViewData, CXPostViewData } from '../../store/records';
import { CXText } from '../kit/CXText';
import type { PollHandlers } from './handlers';

interface CXPostPollViewProps {
  item: CXAttachmentMetaViewData;
  post: CXPostViewData;
  pollHandlers?: PollHandlers;
}

// Stands in until polls are there.
export const CXPostPollView = ({ item }: CXPostPollViewProps) => <CXText>{item.title}</CXText>;
