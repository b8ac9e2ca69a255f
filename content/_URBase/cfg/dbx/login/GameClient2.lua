-- What scripts do when the session with the server begins or ends. The game calls these functions by name.
GameClient2 = {}

-- A start of the game: whoever signs in now is a new player.
function GameClient2.Init() Login.isNewPlayer = true end
