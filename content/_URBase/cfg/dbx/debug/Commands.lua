-- Commands of the debug console, for those who write the game. "isQuick" gives one a button beside the screen.
DebugCommands = {}

local function command(name, run, parameters, isQuick)
    DebugCommands[#DebugCommands + 1] = { name = name, run = run, parameters = parameters or {}, isQuick = isQuick }
end

local function stop(result)
    if not Battle.IsOn() then return "there is no battle" end
    Battle.Decide(result)
    return "done"
end

command("win", function() return stop(BattleResult.Won) end, nil, true)
command("lose", function() return stop(BattleResult.Lost) end, nil, true)

-- All that flies, and the spare ones.
command("units", function() return Battle.IsOn() and UnitManager.Debug() or "there is no battle" end)

command("go", function(page)
    if not LobbyPageManager.instance then return "there is no lobby" end
    GoTo(page)
    return "done"
end, { "page" })

-- The same by touches alone, and to any mission.
command("menu", function()
    local messages = EngineBridge.SceneObject.Find("UI/Messages")
    if not LobbyPageManager.instance or not messages then return "there is no lobby" end
    local menu = PopupMenu.Create("Go", 380, messages, nil, nil)
    local function add(list, name, go) list:GetComponent("ListView"):CreateTextButton(name):Init(name, nil, true, go) end
    for _, page in ipairs { "Base", "StarMap", "Fleet", "Ships", "Parts", "Captains", "Craft", "Technology", "Shop", "Workshop", "Mail" } do
        add(menu, page, function() GoTo(page, "", page == "Fleet" and 1 or nil) end)
    end
    local missions = menu:GetComponent("ListView"):CreateTextButton("Missions"):InitPopup("Missions", 420, messages, menu, true)
    for _, point in ipairs(Missions.points) do
        add(missions, Missions.Name(point), function() GoTo("Mission", "", point.id) end)
    end
    add(menu, "Close", function() end)
    local middle = VaelPopupWindowHelper.GetCenterPoint()
    menu:Show(Vector2(middle.x * 0.2, middle.y * 1.7))
    return "done"
end, nil, true)

-- The open page, and all that lies over it, must stand this at any moment.
command("relogin", function()
    GameClient.Relogin()
    return "done"
end, nil, true)

command("lesson", function(name)
    if not (VaelUIGuideInfo.instance or {})[name] then return "there is no lesson " .. name end
    VaelUIGuide.Show(name)
    return "done"
end, { "name" })

command("words", function(key)
    local type, name = key:match("^(%w+)%.(.+)$")
    return type and VaelLocalization.GetUI(type, name) or "type.key, please"
end, { "type.key" })

-- What an affix is, or all that the player's parts of a name have.
command("affix", function(name)
    if InfoAffix.Get(name) then return InfoAffix.Debug(name) end
    local found = {}
    for _, part in pairs(ZTWorldData.parts.all) do
        if part.name == name then found[#found + 1] = InfoAffix.Debug(part.affixIds) end
    end
    return #found > 0 and table.concat(found, "\n\n") or "there is no affix and no part " .. name
end, { "id or part" })

-- Where scripts spend their time: the first call begins, the second one writes it into the log.
local isProfiling = false
command("profile", function()
    local host = VaelLua.VaelLuaClient.instance
    isProfiling = not isProfiling
    if isProfiling then
        host:AttachProfiler()
        return "call it again to know"
    end
    host:DetachProfiler()
    return "the log tells"
end)

-- For tables of numbers that were changed while the game runs.
command("numbers", function()
    StartCoroutine(function()
        Yield(ConfigLoader.ReloadNumericalValueBasicConfig(function(isSound)
            print(isSound and "The numbers are new" or "A table is wrong and keeps its old numbers")
        end))
    end)
    return "the log tells"
end)

-- The console takes them only in developer mode, which may come with the player's account.
function DebugCommands.Register()
    for _, known in ipairs(DebugCommands) do
        known.isThere = known.isThere or VaelLogCommand.Register(known.name, known.run, known.parameters, known.isQuick or false)
    end
end
