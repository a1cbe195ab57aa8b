// What every test of the app starts from.
