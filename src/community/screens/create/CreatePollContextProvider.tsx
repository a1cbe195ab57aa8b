/*
 * Holds the state of one poll form and hands it to the fields through CreatePollContext. It starts
 * from the poll in the store, if there is one, and from then on the edits live in this component
 * alone. They reach the store when postPoll has passed its checks, and the screen then goes back.
 * The expiry is picked in one control or in two dialogs, one after the other, and onChange serves
 * both ways.
 */
import { type ReactNode, useRef, useState } from 'react';
import { picksDateAndTimeTogether } from '@/platform/dateTimePicker';
import {
  EMPTY_OPTIONS_WARNING,
  EXPIRY_TIME_WARNING,
  FUTURE_TIME_WARNING,
  MOST_POLL_OPTIONS,
  POLLS_OPTIONS_WARNING,
  QUESTION_WARNING,
} from '../../client/constants';
import { PollMultiSelectState, PollType } from '../../client/served';
import { showToastMessage } from '../../store/actions';
import { useFeedStore } from '../../store/ContextProvider';
import type { FeedNavigation } from '../routes';
import { CreatePollContext, countOptions, voteRules } from './CreatePollContext';
import { formatDate } from './formatDate';

const { EXACTLY } = PollMultiSelectState;
/**
 * In the same order as the names that the list shows, so a row's position finds its rule: row 1,
 * "At max", is at_max.
 */
const ruleNames = Object.keys(voteRules) as PollMultiSelectState[];
const FEWEST_OPTIONS = 2;
const DAY = 86_400_000;

interface ProviderProps {
  navigation: FeedNavigation;
  children: ReactNode;
}

/** What an option list lacks; nothing when it will do. */
function findFault(options: string[]) {
  if (options.some((text) => !text.trim())) return EMPTY_OPTIONS_WARNING;
  // A set drops exact repeats: "A", "B", "A" leaves 2 of 3, which is a fault. Letter case and
  // outer spaces count as differences.
  return new Set(options).size < options.length ? POLLS_OPTIONS_WARNING : undefined;
}

/** A poll while it is written: begun anew, or the one that the post has already. */
export function CreatePollContextProvider({ navigation, children }: ProviderProps) {
  const { dispatch, getState } = useFeedStore();
  // Read once, when the form opens, so later changes in the store don't overwrite what is being
  // typed.
  const [held] = useState(() => getState().createPost.pollAttachment);
  // Counts up and gives no number twice, so a row keeps its id when those before it are removed. A
  // ref, since a new number needs no render of its own.
  const lastId = useRef(0);
  const toRow = (text: string) => {
    lastId.current += 1;
    return { id: lastId.current, text };
  };

  const [question, handleQuestion] = useState(held?.title ?? '');
  const [optionsArray, setOptions] = useState(() =>
    (held?.options.map(({ text }) => text) ?? ['', '']).map(toRow),
  );
  const [showAdvancedOption, setShowAdvancedOption] = useState(false);
  const [addOptionsEnabled, handleAddOptions] = useState(held?.allowAddOption ?? false);
  const [anonymousPollEnabled, handleAnonymousPoll] = useState(held?.isAnonymous ?? false);
  const [liveResultsEnabled, handleLiveResults] = useState(held?.pollType === PollType.DEFERRED);
  const [userVoteFor, setUserVoteFor] = useState<PollMultiSelectState>(held?.multipleSelectState || EXACTLY);
  const [voteAllowedPerUser, setVoteAllowedPerUser] = useState(held?.multipleSelectNumber || 1);
  const [date, setDate] = useState(held && new Date(held.expiryTime));
  /** Between the two dialogs: the day without its time. */
  const [day, setDay] = useState<Date>();
  const [show, setShow] = useState(false);
  const [openList, setOpenList] = useState<'rules' | 'numbers'>();
  // With two dialogs the mode follows from day: "date" while it is unset, "time" once a day is
  // chosen.
  const mode = picksDateAndTimeTogether ? 'datetime' : day ? 'time' : 'date';

  const lists = {
    rules: Object.values(voteRules),
    numbers: optionsArray.map((_, index) => countOptions(index + 1)),
  };
  const closeList = () => setOpenList(undefined);

  const say = (message: string) => dispatch(showToastMessage({ isToast: true, message }));

  /** A dialog that is left changes nothing. */
  function onChange(value?: Date) {
    if (mode === 'datetime') {
      if (value) setDate(value);
      return;
    }
    // The first dialog's answer stays in day and keeps show true, so the second opens at once in
    // "time" mode. Its answer closes the picker and clears day, and becomes the expiry only if it
    // is still to come. Leaving either dialog closes both and keeps the earlier date.
    const isHalfway = mode === 'date' && !!value;
    setShow(isHalfway);
    setDay(isHalfway ? value : undefined);
    if (!value || isHalfway) return;
    if (value.getTime() > Date.now()) setDate(value);
    else say(FUTURE_TIME_WARNING);
  }

  function postPoll() {
    const options = optionsArray.map(({ text }) => text);
    if (!question.trim()) return say(QUESTION_WARNING);
    if (!date) return say(EXPIRY_TIME_WARNING);
    // Checked again here, because a moment that was ahead when picked may have passed while the
    // form stayed open.
    if (date.getTime() <= Date.now()) return say(FUTURE_TIME_WARNING);
    const fault = findFault(options);
    if (fault) return say(fault);
    // The expiry is cut down to whole seconds: 5999 ms becomes 5000.
    const poll = {
      title: question,
      options: options.map((text) => ({ text })),
      pollType: liveResultsEnabled ? PollType.DEFERRED : PollType.INSTANT,
      multipleSelectState: userVoteFor,
      multipleSelectNumber: voteAllowedPerUser,
      isAnonymous: anonymousPollEnabled,
      allowAddOption: addOptionsEnabled,
      expiryTime: Math.floor(date.getTime() / 1000) * 1000,
      disabled: true as const,
    };
    dispatch({ type: 'SET_POLL', body: { poll } });
    return navigation.goBack();
  }

  // The date given out is the half-picked day while there is one, so that the time dialog opens on
  // it; formatedDateTime keeps to the confirmed date.
  const value = {
    question,
    optionsArray,
    showAdvancedOption,
    addOptionsEnabled,
    anonymousPollEnabled,
    liveResultsEnabled,
    userVoteFor,
    voteAllowedPerUser,
    date: day ?? date,
    mode,
    show,
    formatedDateTime: date ? formatDate(date) : '',
    handleQuestion,
    handleInputOptionsChangeFunction: (changed: number, text: string) =>
      setOptions(optionsArray.map((row, index) => (index === changed ? { ...row, text } : row))),
    addNewOption() {
      if (optionsArray.length < MOST_POLL_OPTIONS) setOptions([...optionsArray, toRow('')]);
    },
    removeAnOption(removed: number) {
      if (optionsArray.length <= FEWEST_OPTIONS) return;
      setOptions(optionsArray.filter((_, index) => index !== removed));
      // The number of votes may now exceed the options left, as with 4 votes and 3 options, so it
      // starts over at 1.
      setVoteAllowedPerUser(1);
    },
    handleShowAdvanceOption: () => setShowAdvancedOption(!showAdvancedOption),
    handleAddOptions,
    handleAnonymousPoll,
    handleLiveResults,
    userCanVoteForArr: lists.rules,
    userVoteForOptionsArrValue: openList ? lists[openList] : [],
    isActionAlertModalVisible: openList === 'rules',
    handleOpenActionModal: () => setOpenList('rules'),
    hideActionModal: closeList,
    handleOnSelect(index: number) {
      setUserVoteFor(ruleNames[index] ?? EXACTLY);
      closeList();
    },
    isSelectOptionModal: openList === 'numbers',
    handleOpenOptionModal: () => setOpenList('numbers'),
    hideSelectOptionModal: closeList,
    handleOnSelectOption(index: number) {
      // Rows count from 0 and votes from 1: row 2, "3 options", sets 3.
      setVoteAllowedPerUser(index + 1);
      closeList();
    },
    showDatePicker() {
      setShow(true);
      // The one control shows a moment from the start, so it counts.
      if (picksDateAndTimeTogether && !date) setDate(new Date(Date.now() + DAY));
    },
    onChange,
    resetDateTimePicker() {
      setShow(false);
      setDay(undefined);
      setDate(undefined);
    },
    postPoll,
  } as const;
  return <CreatePollContext value={value}>{children}</CreatePollContext>;
}
