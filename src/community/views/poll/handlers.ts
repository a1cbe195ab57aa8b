import type { PollMultiSelectState } from '../../client/served';
import type { CXPollOption, CXPostViewData } from '../../store/records';

// A poll is the first attachment of its post.

export interface SelectPollOptionArgs {
  /** The position of the pressed option. */
  pollIndex: number;
  poll: CXPostViewData;
  /** Positions of the options picked so far. */
  selectedPolls: number[];
  options: CXPollOption[];
  shouldShowVotes: boolean;
  isMultiChoicePoll(count?: number, rule?: PollMultiSelectState): boolean;
  reloadPost(): Promise<void>;
  setSelectedPolls(selected: number[]): void;
}

export interface SubmitPollArgs {
  shouldShowSubmitPollButton: boolean;
  selectedPolls: number[];
  poll: CXPostViewData;
  reloadPost(): Promise<void>;
  setShouldShowVotes(show: boolean): void;
  setSelectedPolls(selected: number[]): void;
  /** The rule; with true for a toast. */
  stringManipulation(forToast?: boolean): string;
}

export interface AddPollOptionArgs {
  addOptionInputField: string;
  options: CXPollOption[];
  poll: CXPostViewData;
  setIsAddPollOptionModalVisible(visible: boolean): void;
  setAddOptionInputField(text: string): void;
  reloadPost(): Promise<void>;
}

/** What a poll calls where the host has set nothing else. */
export interface PollHandlers {
  setSelectedPollOptions(args: SelectPollOptionArgs): Promise<void>;
  submitPoll(args: SubmitPollArgs): Promise<void>;
  addPollOption(args: AddPollOptionArgs): Promise<void>;
}
