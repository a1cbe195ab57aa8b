/*
 * Measures how the app's community and a plain FlatList scroll through the same posts.
 * measureCommunity signs in, answers the feed's requests with seeded posts repeated under new ids,
 * and keeps what it hands out, joined with users and topic names. measurePlainPosts needs those
 * posts, so it runs second: it builds and serves a small app and passes them in through window.
 * Both leave the scrolling to measureScroll, which also closes the page.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { BrowserContext } from '@playwright/test';
import { SEEDED_PASSWORD, seededLogins } from '../dev-server/data/accounts.ts';
import { serveEmptyApp } from './emptyApp.ts';
import { measureScroll } from './measureScroll.ts';

const PAGES = 10;
const SEEDED_PAGES = 2;
const PICTURE = 1;
const menuButton = '[aria-label^="More options"]';
/**
 * The plain page draws one such button for each post, so their number is that of the mounted
 * posts, and the place of the last one shows when the list stands still. Its label has to begin
 * with the same words as the app's.
 */
const cards = { counted: menuButton, last: menuButton };

interface Post {
  id: string;
  uuid: string;
  text: string;
  topics: string[];
  attachments: { attachment_type: number; attachment_meta: { url?: string } }[];
}

interface PostsPage {
  posts: Post[];
  users: Record<string, object>;
  topics: Record<string, { name: string }>;
}

/** The seeded posts, over and over. Films and polls stay out: a plain list doesn't play or count. */
export async function measureCommunity(context: BrowserContext, address: string) {
  const page = await context.newPage();
  const posts: object[] = [];
  await page.route('**/feed/universal*', async (route) => {
    const url = new URL(route.request().url());
    const number = Number(url.searchParams.get('page'));
    // Goes round the seeded pages: page 3 gives ((3 - 1) % 2) + 1 = 1, page 4 gives 2, page 5
    // gives 1 again.
    url.searchParams.set('page', String(((number - 1) % SEEDED_PAGES) + 1));
    const response = await route.fetch({ url: url.href });
    const body: { data: PostsPage } = await response.json();
    const { users, topics } = body.data;
    // The page number keeps repeats apart: an id 7 becomes 7x1 on page 1 and 7x3 on page 3. The
    // plain list takes the id as its key, which must not occur twice.
    const added = body.data.posts.map((post) => ({
      ...post,
      id: `${post.id}x${number}`,
      attachments: post.attachments.filter(({ attachment_type: type }) => type === PICTURE).slice(0, 1),
    }));
    // Page 11 is still fetched, as seeded page 1, but handed on without posts. So the feed ends,
    // and measureScroll can find its last post at rest.
    body.data.posts = number > PAGES ? [] : added;
    for (const post of body.data.posts) {
      const names = post.topics.map((id) => topics[id]?.name);
      // The plain page gets nothing but this list, so each post carries its user and its topics'
      // names itself.
      posts.push({ ...post, user: users[post.uuid], topics: names });
    }
    await route.fulfill({ response, json: body });
  });

  await page.goto(`${address}/auth/login`);
  await page.getByRole('textbox', { name: 'Enter your email address' }).fill(seededLogins.family.email);
  await page.getByRole('textbox', { name: 'Password' }).fill(SEEDED_PASSWORD);
  await page.getByRole('button', { name: 'Sign in', exact: true }).click();
  await page.getByRole('button', { name: 'Anna', exact: true }).click();
  await page.getByRole('tab', { name: 'Community' }).click();
  const firstPost = page.locator(cards.counted).first();
  await firstPost.waitFor();
  // The app fetches the code of its other screens in the first quiet seconds.
  await page.waitForTimeout(8000);
  // The first post is already there, so the measurement covers the scrolling and not the start.
  // The list of posts fills up meanwhile and is complete only afterwards.
  const measures = await measureScroll(page, cards, () => firstPost.waitFor());
  return { measures, posts };
}

/** The same posts in the toolkit's own virtual list, as its handbook shows it. */
const plainPage = `
  import { registerRootComponent } from 'expo';
  import { memo } from 'react';
  import { FlatList, Image, Pressable, StyleSheet, Text, View } from 'react-native';
  import Svg, { Path } from 'react-native-svg';

  const looks = StyleSheet.create({
    page: { height: '100vh', backgroundColor: 'black' },
    post: { padding: 16, gap: 12 },
    row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    author: { flex: 1 },
    portrait: { width: 48, height: 48, borderRadius: 24 },
    name: { color: 'white', fontWeight: 'bold' },
    topic: { padding: 4, borderWidth: 1, borderColor: 'white', borderRadius: 5, backgroundColor: 'grey' },
    topicName: { color: 'white' },
    text: { color: 'grey' },
    picture: { width: '100%', aspectRatio: 1 },
    button: { flexDirection: 'row', gap: 8, padding: 8 },
  });
  const Icon = ({ path }) => (
    <Svg width={24} height={24} viewBox="0 0 24 24"><Path d={path} stroke="white" /></Svg>
  );
  const Button = ({ label, path, text }) => (
    <Pressable aria-label={label} style={looks.button}>
      <Icon path={path} />
      {text && <Text style={looks.text}>{text}</Text>}
    </Pressable>
  );
  const Row = memo(({ post }) => (
    <View style={looks.post}>
      <View style={looks.row}>
        <Image source={{ uri: post.user.image_url }} style={looks.portrait} />
        <View style={looks.author}>
          <Text style={looks.name}>{post.user.name}</Text>
          <Text style={looks.text}>{new Date(post.created_at).toDateString()}</Text>
        </View>
        <Button label="More options" path="M12 5v1M12 12v1M12 19v1" />
      </View>
      <View style={looks.row}>
        {post.topics.map((name) => (
          <View key={name} style={looks.topic}><Text style={looks.topicName}>{name}</Text></View>
        ))}
      </View>
      <Text numberOfLines={3} style={looks.text}>{post.text}</Text>
      {post.attachments.map(({ attachment_meta: { url } }) => (
        <Image key={url} source={{ uri: url }} style={looks.picture} />
      ))}
      <View style={looks.row}>
        <Button path="M12 20C3 13 3 7 8 7s4 5 4 5 0-5 4-5 5 6-4 13z" text={post.likes_count + ' Likes'} />
        <Button path="M4 4h16v12H10l-6 4z" text={post.comments_count + ' Comments'} />
      </View>
    </View>
  ));
  const own = {};
  const renderItem = ({ item }) => <Row post={item} own={own} />;
  registerRootComponent(() => (
    <View style={looks.page}>
      <FlatList data={window.posts} keyExtractor={({ id }) => id} renderItem={renderItem} />
    </View>
  ));`;

/**
 * Its rows take a prop `own` that they don't use: countRenders counts a post only where it finds
 * both `post` and `own`.
 */
export async function measurePlainPosts(context: BrowserContext, posts: object[]) {
  const place = mkdtempSync(join(tmpdir(), 'scroll-'));
  const { server, address } = await serveEmptyApp(place, plainPage);
  const page = await context.newPage();
  // Has to come before goto: the script runs ahead of the page's own, which reads window.posts in
  // its first render.
  await page.addInitScript((given) => Object.assign(window, { posts: given }), posts);
  await page.goto(address);
  const firstPost = page.locator(cards.counted).first();
  await firstPost.waitFor();
  await page.waitForTimeout(3000);
  const measures = await measureScroll(page, cards, () => firstPost.waitFor());
  server.close();
  // Removes the link to node_modules, not the packages behind it.
  rmSync(place, { recursive: true });
  return measures;
}
