// Gives this build other settings: window.settings = { API_BASE_URL: 'https://api.example.com' };
