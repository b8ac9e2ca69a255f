-- The first script of the game. What others rely on is loaded here, then the features.
require "Class"
require "Factories"
require "CompiledCode"
require "GameLoader"
require "login/Login"
require "login/BackgroundPull"
require "login/GameClient2"
require "login/PlayerEvents"
require "start/WebTextMsgBox"
require "rewards/Offer"
require "windows/Rewards"
require "windows/ChestOpen"
require "windows/Scene"
require "battle/Battle"
require "battle/Sides"
require "battle/Mission"
require "battle/Frigates"
require "battle/Cards"
require "battle/Settlement"
require "battle/Victory"
require "lobby/LobbyMain"
require "lobby/Missions"
require "windows/Signal"
require "windows/Harbour"
require "lobby/Fleets"
require "lobby/FleetEditor"
require "lobby/Fuel"
require "lobby/Income"
require "lobby/Forge"
require "lobby/Stores"
require "guide/Lessons"
require "guide/FirstBattle"

-- Stands in error reports.
LuaCodeVerison = 1

-- Called once when all is loaded.
function Main() end
