import type { PollMultiSelectState } from '../../client/served';
import { createFeedContext } from '../../views/createFeedContext';

export interface CreatePollContextValues {
  question: string;
  optionsArray: { id: number; text: string }[];
  showAdvancedOption: boolean;
  addOptionsEnabled: boolean;
  anonymousPollEnabled: boolean;
  /** Results stay hidden until the poll ends. */
  liveResultsEnabled: boolean;
  userVoteFor: PollMultiSelectState;
  voteAllowedPerUser: number;
  date?: Date;
  mode: 'date' | 'time' | '';
  /** The picker is open. */
  show: boolean;
  isActionAlertModalVisible: boolean;
  isSelectOptionModal: boolean;
  userVoteForOptionsArrValue: string[];
  userCanVoteForArr: string[];
  formatedDateTime: string;
  timeZoneOffsetInMinutes: number;
  handleQuestion(text: string): void;
  handleInputOptionsChangeFunction(index: number, text: string): void;
  addNewOption(): void;
  removeAnOption(index: number): void;
  handleShowAdvanceOption(): void;
  handleAddOptions(enabled: boolean): void;
  handleAnonymousPoll(enabled: boolean): void;
  handleLiveResults(enabled: boolean): void;
  handleOpenActionModal(): void;
  handleOnSelect(index: number): void;
  handleOpenOptionModal(): void;
  handleOnSelectOption(index: number): void;
  hideActionModal(): void;
  hideSelectOptionModal(): void;
  showDatePicker(): void;
  onChange(event: unknown, value?: Date): void;
  resetDateTimePicker(): void;
  postPoll(): Promise<void>;
}

export const [CreatePollContext, useCreatePollContext] = createFeedContext<CreatePollContextValues>(
  'useCreatePollContext must be used within an CreatePollContextProvider',
);
