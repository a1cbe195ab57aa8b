/*
 * Keeps the names of the topics and derives each id from the place in the list: releases is "1",
 * gems "2". Posts and seedTopics both go through topicId and so agree, but a topic put in the
 * middle shifts the ids of all after it.
 */
import type { Topic } from '../records.ts';

const names = {
  releases: 'New releases',
  gems: 'Hidden gems',
  thrillers: 'Thrillers',
  scifi: 'Science fiction',
  documentaries: 'Documentaries',
  series: 'Series',
  tidewrack: 'Tidewrack',
  vantar: 'House of Vantar',
  directors: 'Directors',
  music: 'Film music',
  posters: 'Posters and design',
  festivals: 'Festivals',
  cinemas: 'Our cinemas',
  openAir: 'Open air',
  shorts: 'Short films',
  polish: 'Polish cinema',
  nordic: 'Nordic noir',
  family: 'For the whole family',
  animation: 'Animation',
  kitchen: 'From the screen to the kitchen',
  quizzes: 'Quizzes',
  spoilers: 'Spoilers ahead',
  questions: 'Questions',
  parties: 'Watch parties',
  lastYear: 'Last year’s awards',
};

export type TopicName = keyof typeof names;

/** Clients keep "0" for "all topics". */
export const topicId = (name: TopicName) => String(Object.keys(names).indexOf(name) + 1);

/**
 * Only lastYear starts disabled, and it is recognised by its key.
 */
export const seedTopics = (): Topic[] =>
  Object.entries(names).map(([key, name]) => ({
    id: topicId(key as TopicName),
    name,
    isEnabled: key !== 'lastYear',
  }));
