-- Where missions are chosen. Template: GUI/Page/StarMap.
require "lobby/Page"

StarMapPage = Class("StarMapPage", Page)

local red, blue, grey = VaelColor.HexStrToColor("ff5a46ff"), VaelColor.HexStrToColor("4aa8ffff"), VaelColor.HexStrToColor("5a6c89ff")
local bright, dim, faint = VaelColor.HexStrToColor("ece8dfff"), VaelColor.HexStrToColor("a4adbdff"), VaelColor.HexStrToColor("5a6c8970")

function StarMapPage:Begin()
    self.view:OnTap("Open", function() GoTo("Mission", "", self.chosen.id) end)
end

-- Opens with what comes next.
function StarMapPage:Open(label, id)
    self.chosen = id and Missions.Find(math.tointeger(id)) or Missions.Next()
    self.reveals = true
end

function StarMapPage:Refresh()
    local view = self.view
    local top = 0
    for _, point in ipairs(Missions.points) do top = math.max(top, StarMapPage.Place(point).y) end
    local space = view:At("Map/Space").rect
    space.sizeDelta = Vector2(0, top + 240)

    local lanes, shown = {}, nil
    view:List("Map/Space/Points", Missions.points, function(row, point, i)
        row.object.rect.anchoredPosition = StarMapPage.Place(point)
        self:ShowPoint(row, point)
        if i > 1 then lanes[#lanes + 1] = { Missions.points[i - 1], point } end
        if point == self.chosen and self.reveals then
            self.reveals = false
            shown = row
        end
    end)
    view:List("Map/Space/Lanes", lanes, function(lane, ends)
        local from, to = StarMapPage.Place(ends[1]), StarMapPage.Place(ends[2])
        local way = Vector2(to.x - from.x, to.y - from.y)
        local length = math.sqrt(way.x * way.x + way.y * way.y)
        local rect = lane.object.rect
        rect.anchoredPosition = Vector2((from.x + to.x) / 2, (from.y + to.y) / 2 + 104)
        rect.sizeDelta = Vector2(length - 230, 12)
        rect.localAngle = math.deg(math.atan(way.y, way.x))
        lane:Color("", Missions.IsWon(ends[1]) and blue or grey)
    end)
    if shown then
        local map = view:Get("Map", "ScrollView")
        map:Reveal(shown.object.rect)
        map:Reveal(shown:At("Level").rect)
    end
    self:ShowChosen()
end

-- From the lower edge of the map, in the middle of the point's own picture.
function StarMapPage.Place(point)
    local x, y = point.position:match("^(-?%d+),(-?%d+)")
    return Vector2(tonumber(x), tonumber(y) + 200)
end

function StarMapPage:ShowPoint(row, point)
    local isWon, isOpen = Missions.IsWon(point), Missions.IsOpen(point)
    local color = isWon and blue or isOpen and red or grey
    row:Color("", color)
    row:Show("On", point == self.chosen)
    row:Color("On", color)
    row:Picture("Ship", "hulls", point.icon)
    row:Color("Ship", isOpen and color or faint)
    row:Text("Text", Missions.Name(point))
    row:TextColor("Text", isOpen and bright or dim)
    row:Text("Level", isWon and VaelLocalization.GetUI("Lobby", "Won") or VaelLocalization.FormatUI("Lobby", "Level", Missions.Of(point).unitLevel))
    row:Show("Done", isWon)
    row:Show("Lock", not isOpen)
    row:OnTap("", function()
        self.chosen = point
        self:Refresh()
    end)
end

function StarMapPage:ShowChosen()
    local view, point = self.view, self.chosen
    local isOpen = Missions.IsOpen(point)
    view:Text("Chosen/Name", Missions.Name(point))
    view:Text("Chosen/Level", VaelLocalization.FormatUI("Lobby", "Level", Missions.Of(point).unitLevel))
    view:Text("Chosen/Story", isOpen and Missions.Story(point) or VaelLocalization.FormatUI("Lobby", "MissionLocked", Missions.Name(Missions.Next())))
    view:Enable("Open", isOpen)
end
