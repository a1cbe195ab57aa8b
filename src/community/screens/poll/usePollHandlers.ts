import type { PollHandlers } from '../../views/poll/handlers';

const nothing = async () => {};
const handlers: PollHandlers = {
  setSelectedPollOptions: nothing,
  submitPoll: nothing,
  addPollOption: nothing,
};

// Stands in until polls are there: nobody votes. Cards are drawn again for other handlers, so keep them.
export const usePollHandlers = () => handlers;
