-- Where missions are chosen. Template: GUI/Page/StarMap.
require "lobby/Page"

StarMapPage = Class("StarMapPage", Page)

local dim, faint = VaelColor.HexStrToColor("c9d2dfff"), VaelColor.HexStrToColor("5a6c8970")

-- Seconds that a newly won way takes to be drawn.
StarMapPage.drawing = 0.5

-- Places beside the missions where something can be had.
StarMapPage.waiting = {}

function StarMapPage:Begin()
    self.view:OnTap("Open", function() GoTo("Mission", "", self.chosen.id) end)
    self.view:OnTap("Closed", function() self:Choose(Missions.Next()) end)
end

-- Opens with what comes next, or with the mission that the player comes back from.
function StarMapPage:Open(_, id)
    self.chosen = id and Missions.Find(math.tointeger(id)) or Missions.Next()
    self.reveals = "Middle"
    self.drawn, Session.passed = Session.passed < Missions.Passed() and 0 or 1, Missions.Passed()
    if self.drawn == 0 then ZTAudioPlayer.PlayOneShot("MapTravel") end
end

function StarMapPage:Choose(point)
    self.chosen, self.reveals = point, "All"
    self.panel:ChangeSubWindowFlat("", point.id)        -- whoever comes back finds it chosen
    self:Refresh()
end

-- The way from the mission that was won last is drawn when the page can be seen.
function StarMapPage:Update()
    Page.Update(self)
    self:Fade()
    self:ShowWay()
    if LobbyPageManager.InSwitching or self.drawn == 1 then return end
    self.drawn = math.min(1, self.drawn + EngineBridge.EngineTime.unscaledDeltaTime / StarMapPage.drawing)
    self:ShowLanes()
end

function StarMapPage:Refresh()
    local view = self.view
    local top = 0
    for _, points in ipairs({ Missions.points, Missions.Others() }) do
        for _, point in ipairs(points) do top = math.max(top, Missions.Place(point).y) end
    end
    local space = view:At("Map/Space").rect
    space.sizeDelta = Vector2(0, top + 320)     -- a signal may stand above the last one

    local shown
    view:List("Map/Space/Points", Missions.points, function(row, point)
        if point == self.chosen then shown = row end
        row.object.rect.anchoredPosition = Missions.Place(point)
        self:ShowPoint(row, point)
    end)
    self:ShowLanes()
    self:ShowOthers()
    if self.reveals == "Middle" then
        self:Centre(shown.object.rect.anchoredPosition.y)
    elseif self.reveals then
        local map = view:Get("Map", "ScrollView")
        map:Reveal(shown.object.rect)
        map:Reveal(shown:At("Level").rect)
    end
    self.reveals = nil
    self:ShowChosen()
end

function StarMapPage:ShowOthers()
    local view = self.view
    self.waiting = {}
    view:List("Map/Space/Harbours", Missions.Others(), function(row, point)
        row.object.rect.anchoredPosition = Missions.Place(point)
        row.object.name = point.title
        row:Text("Label", point.label ~= "" and VaelLocalization.GetUI("MapLabel", point.label) or "")
        Missions.Module(point).ShowPoint(row, point)
        local waiting = Missions.Module(point).Waiting(point)
        row:Show("Count", waiting > 0)
        row:Text("Count/Text", tostring(waiting))
        if waiting > 0 then table.insert(self.waiting, { row = row, name = Missions.Name(point), count = waiting }) end
    end)
    local answer, kind = Signal.OnMap()
    view:Show("Map/Space/Signal", answer ~= nil, function()
        view:Text("Map/Space/Signal/Text", VaelLocalization.GetUI("Signal", kind))
        for _, light in ipairs({ "Glow", "Wave1" }) do view:Show("Map/Space/Signal/" .. light, kind == "Calls") end
        view:At("Map/Space/Signal").rect.anchoredPosition = StarMapPage.PlaceOfSignal()
        view:OnTap("Map/Space/Signal", answer)
    end)
end

-- Something may wait at a place that can't be seen where the map stands.
function StarMapPage:ShowWay()
    local hidden
    for _, place in ipairs(self.waiting) do
        if not hidden and self:Seen(place.row.object.rect) < 0.5 then hidden = place end
    end
    if hidden == self.hidden then return end
    self.hidden = hidden
    local view = self.view
    view:Show("Head/Harbours", hidden ~= nil)
    if not hidden then return end
    view:Text("Head/Harbours/Text", VaelLocalization.FormatUI("Lobby", "FindPlace", hidden.name))
    view:Text("Head/Harbours/Count/Text", tostring(hidden.count))
    view:OnTap("Head/Harbours", function()
        self:Centre(hidden.row.object.rect.anchoredPosition.y)
        self:Beckon(hidden.row)
    end)
end

-- The map has just moved: it takes a moment to see which place is meant.
function StarMapPage:Beckon(row)
    self.beckons = row
    StartCoroutine(function()
        for _ = 1, 3 do
            if self.beckons ~= row or IsGone(row.object) then return end
            row:Swell("", 1.5)
            WaitForSecondsRealtime(0.6)
        end
    end)
end

-- How much of the map can be seen at once, and how much can't.
function StarMapPage:Room()
    local room = self.view:At("Map").rect.size.y
    return room, self.view:At("Map/Space").rect.size.y - room
end

-- Brings this height to the middle of the map, as far as its ends allow.
function StarMapPage:Centre(height)
    local room, hidden = self:Room()
    self.view:Get("Map", "ScrollView").position = Vector2(0, math.max(0, math.min(1, (height - room / 2) / hidden)))
end

-- How much of a place the edge of the map leaves. It is as high as its picture and its words.
function StarMapPage:Seen(place)
    local room, hidden = self:Room()
    local low = self.view:Get("Map", "ScrollView").position.y * hidden
    local bottom, top = place.anchoredPosition.y - 80, place.anchoredPosition.y + place.size.y
    return math.max(0, (math.min(top, low + room) - math.max(bottom, low)) / (top - bottom))
end

-- What the edge cuts fades, the more the less is left: half letters would look like a fault.
function StarMapPage:Fade()
    local function fade(view, path)
        view:Get(path, EngineBridge.CanvasGroup).alpha = math.floor(self:Seen(view:At(path).rect) ^ 3 * 20 + 0.5) / 20
    end
    for _, list in ipairs({ "Points", "Harbours" }) do
        for _, row in ipairs(self.view.lists["Map/Space/" .. list] or {}) do fade(row, "") end
    end
    fade(self.view, "Map/Space/Signal")
end

-- At the edge beside the mission that was won last: away from the next one, or on the other side, where there is more room.
function StarMapPage.PlaceOfSignal()
    local won = TableOf(Missions.points, Missions.IsWon)
    local last = Missions.Place(won[#won] or Missions.points[1])
    local away = Missions.Place(Missions.Next()).x > last.x and -430 or 430
    local best, most = Vector2(away, last.y + 110), 0
    for _, x in ipairs({ away, -away }) do
        for _, step in ipairs({ 110, 30, -30, 180, 250, -100 }) do
            local room = 220    -- more is no better
            for _, points in ipairs({ Missions.points, Missions.Others() }) do
                for _, point in ipairs(points) do
                    local place = Missions.Place(point)
                    room = math.min(room, math.sqrt((place.x - x) ^ 2 + (place.y - last.y - step) ^ 2))
                end
            end
            if room > most then best, most = Vector2(x, last.y + step), room end
        end
    end
    return best
end

function StarMapPage:ShowLanes()
    local lanes = {}
    for _, point in ipairs(Missions.points) do
        local to = Missions.Find(Missions.Win(point).next)
        if to then lanes[#lanes + 1] = { point, to } end
    end
    self.view:List("Map/Space/Lanes", lanes, function(lane, ends)
        local from, to, isWon = Missions.Place(ends[1]), Missions.Place(ends[2]), Missions.IsWon(ends[1])
        local x, y = to.x - from.x, to.y - from.y
        local length = math.sqrt(x * x + y * y)
        local first, last = StarMapPage.Gap(x, y) / length, 1 - StarMapPage.Gap(-x, -y) / length
        if isWon and not Missions.IsWon(ends[2]) then last = first + (last - first) * self.drawn end
        local rect, middle = lane.object.rect, (first + last) / 2
        rect.anchoredPosition = Vector2(from.x + x * middle, from.y + y * middle + 104)
        rect.sizeDelta = Vector2(length * (last - first), 12)
        rect.localAngle = math.deg(math.atan(y, x))
        lane:Color("", isWon and Colors.blue or Colors.grey)
    end)
end

-- How far from the middle of a point a lane begins that leaves it this way. It spares the name, which stands below.
function StarMapPage.Gap(x, y)
    local radius, top, bottom, side = 115, 102, 185, 115
    x, y = math.abs(x), -y
    if y <= 0 or x / y * top > side then return radius end
    return math.sqrt(x * x + y * y) * math.min(bottom / y, side / math.max(1, x))
end

function StarMapPage.ColorOf(point) return Missions.IsWon(point) and Colors.blue or Missions.IsOpen(point) and Colors.red or Colors.grey end

function StarMapPage:ShowPoint(row, point)
    local isWon, isOpen, color = Missions.IsWon(point), Missions.IsOpen(point), StarMapPage.ColorOf(point)
    row:Color("", color)
    row:Show("On", point == self.chosen)
    row:Color("On", color)
    row:Picture("Ship", "hulls", point.icon)
    row:Color("Ship", isOpen and color or faint)
    row:Text("Text", Missions.Name(point))
    row:TextColor("Text", isOpen and Colors.white or dim)
    local mission = Missions.Of(point)
    local hardest = Missions.Hardest(mission.id)
    local level = hardest > 0 and "" or isWon and VaelLocalization.GetUI("Lobby", "Won") or VaelLocalization.FormatUI("Lobby", "Level", mission.unitLevel)
    row:Text("Level", level)
    local stars = {}
    for i = 1, hardest do stars[i] = i end
    row:List("Stars", stars, function() end)
    row:Show("Done", isWon)
    row:Show("Lock", not isOpen)
    row:OnTap("", function() self:Choose(point) end)
end

function StarMapPage:ShowChosen()
    local view, point = self.view, self.chosen
    local isOpen = Missions.IsOpen(point)
    view:Color("Chosen", StarMapPage.ColorOf(point))
    view:Text("Chosen/Name", Missions.Name(point))
    view:Text("Chosen/Level", VaelLocalization.FormatUI("Lobby", "Level", Missions.Of(point).unitLevel))
    view:Text("Chosen/Story", isOpen and Missions.Story(point) or VaelLocalization.FormatUI("Lobby", "MissionLocked", Missions.Name(Missions.Next())))
    view:Show("Open", isOpen)
    view:Show("Closed", not isOpen)
    view:Text("Closed/Text", VaelLocalization.FormatUI("Lobby", "WinFirst", Missions.Name(Missions.Next())))
end
