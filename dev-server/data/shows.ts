import type { Title } from './titles.ts';

/** In order of popularity. */
export const shows: Title[] = [
  {
    id: 'tidewrack',
    type: 'SHOW',
    name: { en: 'Tidewrack', pl: 'Wyrzucone przez morze' },
    description: {
      en: 'A harbour town that lives on what the sea brings in. A detective who grew up on it. And every spring tide, one thing on the beach that somebody hoped would stay down.',
      pl: 'Portowe miasteczko, które żyje z tego, co przyniesie morze. Śledcza, która na tym wyrosła. I przy każdym wielkim przypływie jedna rzecz na plaży, która miała zostać na dnie.',
    },
    year: 2026,
    genres: ['Crime', 'Drama'],
    moods: ['Dark', 'Tense'],
    crew: {
      DIRECTOR: 'Cormac Adeyemi, Maren Oskarsdal',
      WRITERS: 'Thelonia Graves',
      CAST: 'Willa Stroud, Declan Moyle, Halina Brzask, Odd Fjellmo',
      MUSIC: 'Bruno Asker',
      STUDIO: 'Grey Gull Pictures',
    },
    minAge: 16,
    advice: ['violence', 'language'],
    trailer: true,
    seasons: [
      {
        trailer: true,
        episodes: [
          {
            name: { en: 'Spring Tide', pl: 'Wielki przypływ' },
            description: {
              en: 'A wedding dress washes up at Scarrow Point, buttoned from the inside. Detective Isla Rook comes home after eleven years and finds that her old desk has been kept for her, and that nobody will say why.',
              pl: 'Na cyplu Scarrow morze wyrzuca suknię ślubną zapiętą od środka. Śledcza Isla Rook wraca do domu po jedenastu latach. Jej biurko czekało na nią cały czas, ale nikt nie chce powiedzieć dlaczego.',
            },
            access: 'everyone',
          },
          {
            name: { en: 'What the Nets Hold', pl: 'Co trzymają sieci' },
            description: {
              en: 'The trawler Constance has landed the same catch for three weeks.',
              pl: 'Kuter „Constance” od trzech tygodni przywozi ten sam połów.',
            },
          },
          {
            name: { en: 'Slack Water', pl: 'Martwa woda' },
            description: {
              en: 'Between the tides the sea stands still for twenty minutes. Long enough.',
              pl: 'Między pływami morze stoi przez dwadzieścia minut. To wystarczy.',
            },
          },
          {
            name: { en: 'The Harbourmaster’s Book', pl: 'Księga kapitana portu' },
            description: {
              en: 'Every ship since 1903 is in it, except one.',
              pl: 'Jest w niej każdy statek od 1903 roku. Poza jednym.',
            },
          },
          {
            name: { en: 'Undertow', pl: 'Prąd wsteczny' },
            description: {
              en: 'Rook walks into the water to prove that it can be done.',
              pl: 'Rook wchodzi do wody, by dowieść, że to możliwe.',
            },
          },
        ],
      },
      {
        episodes: [
          {
            name: { en: 'Neap', pl: 'Kwadra' },
            description: {
              en: 'A year on, the beach is clean. That has never happened before.',
              pl: 'Rok później plaża jest czysta. To się jeszcze nie zdarzyło.',
            },
          },
          {
            name: { en: 'Ballast', pl: 'Balast' },
            description: {
              en: 'A ship rides too low for what she says she carries.',
              pl: 'Statek ma za duże zanurzenie jak na to, co podobno wiezie.',
            },
          },
          {
            name: { en: 'Flotsam, Jetsam, Lagan', pl: 'Wrak, zrzut, znak' },
            description: {
              en: 'Three words for lost things, and a court that must choose one.',
              pl: 'Trzy słowa na rzeczy zgubione i sąd, który musi wybrać jedno.',
            },
          },
          {
            name: { en: 'The Long Ebb', pl: 'Długi odpływ' },
            description: {
              en: 'The sea goes out further than anyone alive has seen.',
              pl: 'Morze cofa się dalej, niż pamięta ktokolwiek żyjący.',
            },
            access: 'premium',
          },
        ],
      },
    ],
  },
  {
    id: 'house-of-vantar',
    type: 'SHOW',
    name: { en: 'House of Vantar', pl: 'Ród Vantar' },
    description: {
      en: 'Five heirs, four winters, one chair that nobody has survived for long.',
      pl: 'Pięcioro dziedziców, cztery zimy i jedno krzesło, na którym nikt nie przeżył długo.',
    },
    year: 2025,
    genres: ['Fantasy', 'Drama'],
    moods: ['Epic', 'Dark'],
    crew: {
      DIRECTOR: 'Jolene Rasmus, Viktor Halloran',
      CAST: 'Adaeze Lindqvist, Tobias Renner, Yara Benhaim, Kabir Donnelly',
      MUSIC: 'Orla Whitcombe',
      STUDIO: 'Compass Rose',
    },
    minAge: 16,
    advice: ['violence'],
    access: 'premium',
    trailer: true,
    seasons: [
      {
        episodes: [
          {
            name: { en: 'The Empty Chair', pl: 'Puste krzesło' },
            description: {
              en: 'The king is dead before the titles end.',
              pl: 'Król ginie, zanim skończy się czołówka.',
            },
            access: 'everyone',
          },
          {
            name: { en: 'Snow on the Banners', pl: 'Śnieg na chorągwiach' },
            description: {
              en: 'Two armies wait for the same pass to open.',
              pl: 'Dwie armie czekają, aż otworzy się ta sama przełęcz.',
            },
          },
          {
            name: { en: 'The Oath of Knives', pl: 'Przysięga noży' },
            description: {
              en: 'Everyone at the table has sworn not to draw first.',
              pl: 'Wszyscy przy stole przysięgli, że nie sięgną pierwsi.',
            },
          },
          {
            name: { en: 'What Wolves Remember', pl: 'Co pamiętają wilki' },
            description: {
              en: 'The youngest heir goes north alone, as was promised.',
              pl: 'Najmłodsza dziedziczka rusza samotnie na północ, jak obiecano.',
            },
          },
        ],
      },
    ],
  },
  {
    id: 'return-to-sender',
    type: 'SHOW',
    name: { en: 'Return to Sender, Inc.', pl: 'Zwrot do nadawcy' },
    description: {
      en: 'The office where undeliverable post goes to rest, and the four people who can’t leave it alone.',
      pl: 'Urząd, do którego trafia niedoręczona poczta, i czworo ludzi, którzy nie potrafią zostawić jej w spokoju.',
    },
    year: 2024,
    genres: ['Comedy'],
    moods: ['Funny', 'Heartwarming'],
    crew: { DIRECTOR: 'Ravi Sethna', CAST: 'Anjali Merrow, Gus Pellerin, Ottilie Crane, Jun Tavares' },
    minAge: 7,
    seasons: [
      {
        episodes: [
          {
            name: { en: 'Insufficient Postage', pl: 'Niedopłata' },
            description: {
              en: 'A parcel from 1974 is four stamps short and still ticking.',
              pl: 'Paczce z 1974 roku brakuje czterech znaczków. I wciąż tyka.',
            },
            access: 'everyone',
          },
          {
            name: { en: 'To Whom It May Concern', pl: 'Do wszystkich zainteresowanych' },
            description: {
              en: 'It turns out to concern Margot.',
              pl: 'Okazuje się, że zainteresowana jest Margot.',
            },
          },
          {
            name: { en: 'Fragile', pl: 'Ostrożnie, szkło' },
            description: {
              en: 'Nobody drops anything. That is the problem.',
              pl: 'Nikt niczego nie upuszcza. I w tym kłopot.',
            },
          },
          {
            name: { en: 'Moved, Left No Address', pl: 'Adresat wyprowadził się' },
            description: {
              en: 'The department follows a love letter through nine changes of address.',
              pl: 'Zespół śledzi list miłosny przez dziewięć przeprowadzek.',
            },
          },
        ],
      },
      {
        episodes: [
          {
            name: { en: 'Second Delivery', pl: 'Drugie doręczenie' },
            description: {
              en: 'New season, same broken lift.',
              pl: 'Nowy sezon, ta sama zepsuta winda.',
            },
          },
          {
            name: { en: 'Signature Required', pl: 'Wymagany podpis' },
            description: {
              en: 'The only man who can sign has been declared dead by mistake.',
              pl: 'Jedyny uprawniony do podpisu został omyłkowo uznany za zmarłego.',
            },
          },
        ],
      },
    ],
  },
  {
    id: 'the-botanists',
    type: 'SHOW',
    name: { en: 'The Botanists', pl: 'Botanicy' },
    description: {
      en: 'London, 1851. Two rival plant hunters, one glasshouse, and an orchid that is worth more than either of their good names.',
      pl: 'Londyn, 1851. Dwoje konkurujących łowców roślin, jedna szklarnia i orchidea warta więcej niż dobre imię każdego z nich.',
    },
    year: 2023,
    genres: ['Romance', 'Drama'],
    moods: ['Cosy', 'Heartwarming'],
    crew: { DIRECTOR: 'Philippa Quennell', CAST: 'Ines Valcourt, Kabir Donnelly, Ottilie Crane' },
    minAge: 7,
    trailer: true,
    seasons: [
      {
        episodes: [
          {
            name: { en: 'The Glasshouse', pl: 'Szklarnia' },
            description: {
              en: 'An invitation with two recipients.',
              pl: 'Jedno zaproszenie, dwoje adresatów.',
            },
          },
          {
            name: { en: 'Root and Branch', pl: 'Z korzeniami' },
            description: {
              en: 'A greenhouse burns and something grows back.',
              pl: 'Szklarnia płonie, a coś odrasta.',
            },
          },
          {
            name: { en: 'An Orchid of No Importance', pl: 'Orchidea bez znaczenia' },
            description: {
              en: 'It is, of course, of great importance.',
              pl: 'Ma ona, rzecz jasna, wielkie znaczenie.',
            },
          },
        ],
      },
    ],
  },
  {
    id: 'keplers-children',
    type: 'SHOW',
    name: { en: 'Kepler’s Children', pl: 'Dzieci Keplera' },
    description: {
      en: 'The first generation born between the stars turns sixteen and asks where the ship is going.',
      pl: 'Pierwsze pokolenie urodzone między gwiazdami kończy szesnaście lat i pyta, dokąd leci statek.',
    },
    year: 2026,
    genres: ['Science fiction', 'Drama'],
    moods: ['Thought-provoking', 'Epic'],
    crew: { DIRECTOR: 'Anton Greve', WRITERS: 'Sunniva Okoro', CAST: 'Adaeze Lindqvist, Sol Avery' },
    minAge: 13,
    access: 'premium',
    trailer: true,
    seasons: [
      {
        episodes: [
          {
            name: { en: 'Cradle', pl: 'Kołyska' },
            description: {
              en: 'Day 5,844. The school trip is to the other end of the ship.',
              pl: 'Dzień 5844. Wycieczka szkolna na drugi koniec statku.',
            },
            access: 'everyone',
          },
          {
            name: { en: 'Thrust', pl: 'Ciąg' },
            description: {
              en: 'Somebody has changed course by a tenth of a degree.',
              pl: 'Ktoś zmienił kurs o dziesiątą część stopnia.',
            },
          },
          {
            name: { en: 'Apogee', pl: 'Apogeum' },
            description: {
              en: 'The adults have been voting without them.',
              pl: 'Dorośli głosowali bez nich.',
            },
          },
        ],
      },
    ],
  },
  {
    id: 'moth-hour',
    type: 'SHOW',
    name: { en: 'Moth Hour', pl: 'Godzina ciem' },
    description: {
      en: 'At 3:07 every night, everyone in Pell Street dreams of the same lamp.',
      pl: 'Co noc o 3:07 wszystkim przy ulicy Pell śni się ta sama lampa.',
    },
    year: 2025,
    genres: ['Horror', 'Thriller'],
    moods: ['Dark', 'Tense'],
    crew: { DIRECTOR: 'Maren Oskarsdal', CAST: 'Anjali Merrow, Marek Solny' },
    minAge: 18,
    advice: ['fear', 'violence'],
    seasons: [
      {
        episodes: [
          {
            name: { en: '3:07', pl: '3:07' },
            description: {
              en: 'The first night it could have been chance.',
              pl: 'Pierwszej nocy mógł to być przypadek.',
            },
          },
          {
            name: { en: 'Dust', pl: 'Pył' },
            description: { en: 'It comes off on your fingers.', pl: 'Zostaje na palcach.' },
          },
          {
            name: { en: 'Lampblack', pl: 'Sadza' },
            description: { en: 'Somebody stays awake on purpose.', pl: 'Ktoś celowo nie kładzie się spać.' },
          },
        ],
      },
    ],
  },
  {
    id: 'extra-time',
    type: 'SHOW',
    name: { en: 'Extra Time', pl: 'Dogrywka' },
    description: {
      en: 'The worst team in the fourth division hires a coach who has never seen a match. A season with FC Millbrook, from the first defeat to the last bus home.',
      pl: 'Najgorsza drużyna czwartej ligi zatrudnia trenerkę, która nigdy nie widziała meczu. Sezon z FC Millbrook, od pierwszej porażki do ostatniego autobusu.',
    },
    year: 2024,
    genres: ['Sport', 'Comedy'],
    moods: ['Inspiring', 'Funny'],
    crew: { DIRECTOR: 'Cormac Adeyemi', CAST: 'Yara Benhaim, Declan Moyle, Gus Pellerin' },
    minAge: 7,
    seasons: [
      {
        episodes: [
          {
            name: { en: 'Nil–Nine', pl: 'Zero do dziewięciu' },
            description: { en: 'It could have been ten.', pl: 'Mogło być dziesięć.' },
          },
          {
            name: { en: 'The Offside Rule', pl: 'Spalony' },
            description: { en: 'Explained with cutlery.', pl: 'Wyjaśniony za pomocą sztućców.' },
          },
          {
            name: { en: 'Away Days', pl: 'Mecz wyjazdowy' },
            description: {
              en: 'The bus breaks down outside the rival’s pub.',
              pl: 'Autobus psuje się pod pubem rywali.',
            },
          },
          {
            name: { en: 'Stoppage', pl: 'Doliczony czas' },
            description: {
              en: 'Four minutes are added. They feel like a year.',
              pl: 'Cztery minuty, które trwają rok.',
            },
          },
        ],
      },
    ],
  },
  {
    id: 'wild-meridians',
    type: 'SHOW',
    name: { en: 'Wild Meridians', pl: 'Dzikie południki' },
    description: {
      en: 'One line of longitude in each film, from ice to ice, and everything that lives on the way.',
      pl: 'W każdym odcinku jeden południk, od lodu do lodu, i wszystko, co żyje po drodze.',
    },
    year: 2023,
    genres: ['Nature', 'Documentary'],
    moods: ['Relaxing', 'Epic'],
    crew: { PRODUCER: 'Compass Rose', MUSIC: 'Lumi Harkonen' },
    access: 'everyone',
    seasons: [
      {
        episodes: [
          {
            name: { en: '20° East: The River That Never Arrives', pl: '20° E: Rzeka, która nie dociera' },
            description: {
              en: 'Elephants have a map of the delta that is older than the delta.',
              pl: 'Słonie mają mapę delty starszą niż sama delta.',
            },
          },
          {
            name: { en: '70° West: The Backbone', pl: '70° W: Kręgosłup' },
            description: {
              en: 'Condors ride the wind along the longest mountain range on land.',
              pl: 'Kondory płyną z wiatrem wzdłuż najdłuższych gór na lądzie.',
            },
          },
          {
            name: { en: '140° East: Fire and Ferns', pl: '140° E: Ogień i paprocie' },
            description: {
              en: 'A forest that has to burn to be born.',
              pl: 'Las, który musi spłonąć, by się narodzić.',
            },
          },
        ],
      },
    ],
  },
  {
    id: 'slow-trains',
    type: 'SHOW',
    name: { en: 'Slow Trains', pl: 'Wolne pociągi' },
    description: {
      en: 'The scenic route, unhurried and uncut.',
      pl: 'Malownicza trasa bez pośpiechu i bez cięć.',
    },
    year: 2021,
    genres: ['Documentary', 'Nature'],
    moods: ['Relaxing', 'Cosy'],
    access: 'everyone',
    seasons: [
      {
        episodes: [
          {
            name: { en: 'Over the Pass', pl: 'Przez przełęcz' },
            description: {
              en: 'Fifty-five tunnels, one dining car.',
              pl: 'Pięćdziesiąt pięć tuneli i jeden wagon restauracyjny.',
            },
          },
          {
            name: { en: 'Along the Fjord', pl: 'Wzdłuż fiordu' },
            description: { en: 'The train stops for a goat.', pl: 'Pociąg zatrzymuje się przed kozą.' },
          },
        ],
      },
    ],
  },
  {
    id: 'supper-club',
    type: 'SHOW',
    name: { en: 'Supper Club', pl: 'Klub kolacyjny' },
    description: {
      en: 'Four home cooks, one tiny kitchen, and a guest who only ever says “interesting”.',
      pl: 'Czworo domowych kucharzy, jedna maleńka kuchnia i gość, który mówi tylko „ciekawe”.',
    },
    year: 2025,
    genres: ['Food'],
    moods: ['Cosy', 'Funny'],
    crew: { PRODUCER: 'Marmalade Films' },
    seasons: [
      {
        episodes: [
          {
            name: { en: 'Salt', pl: 'Sól' },
            description: { en: 'Too much of it.', pl: 'O wiele za dużo.' },
          },
          {
            name: { en: 'Fire', pl: 'Ogień' },
            description: { en: 'A pan, a curtain, a lesson.', pl: 'Patelnia, zasłona, nauczka.' },
          },
          {
            name: { en: 'Time', pl: 'Czas' },
            description: {
              en: 'The bread is not ready. The bread is never ready.',
              pl: 'Chleb nie jest gotowy. Chleb nigdy nie jest gotowy.',
            },
          },
        ],
      },
    ],
  },
  {
    id: 'concrete-gardens',
    type: 'SHOW',
    name: { en: 'Concrete Gardens', pl: 'Betonowe ogrody' },
    description: {
      en: 'The boldest housing estates ever built, by the people who water the balconies.',
      pl: 'Najodważniejsze osiedla świata w opowieściach tych, którzy podlewają tam balkony.',
    },
    year: 2022,
    genres: ['Documentary'],
    moods: ['Thought-provoking'],
    seasons: [],
  },
];
