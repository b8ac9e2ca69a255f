-- All ships of the player: the list shows itself. Who shares his server can look at the ships of the others. Template: GUI/Page/Ships.
require "lobby/Page"
require "lobby/SharedPart"

ShipsPage = Class("ShipsPage", Page)

-- The line may break before the answer comes.
ShipsPage.tries = 3

function ShipsPage:Begin()
    self.view:OnTap("Others", function() self:ShowOthers() end)
end

function ShipsPage:Open()
    self.view:Show("Others", false)
    self.view:Show("Waiting", false)
    ShipsPage.Ask("", function(answer)
        self.others = answer:get("players")
        self.view:Show("Others", self.others.count > 0)
        SharedPart.Offer(self.others.count > 0)
    end)
end

-- Without a commander the server tells who there is. waiting: the panel that lies over the page until it has answered.
function ShipsPage.Ask(commander, tell, waiting)
    local function isHere() return LobbyPageManager.instance.curPageName == "Ships" end
    StartCoroutine(function()
        for _ = 1, ShipsPage.tries do
            Until(function() return GameClient.isLoginOK end)
            local request = DataAPI.CruiseFleet_Pull(commander, 0)
            if waiting then waiting:Show(request) end
            Until(function() return request.isRsp end)
            if not isHere() then return end
            if request.isRspOK then return tell(request.dataRsp) end
            if waiting then waiting.sceneObject.isActive = false end     -- a lost line has a sign of its own
        end
    end)
end

function ShipsPage:ShowOthers()
    local others = {}
    for i = 0, self.others.count - 1 do others[#others + 1] = self.others:get(i) end
    SortBy(others, function(other) return -other:get("l").asInt end)
    View.Open("MessageBoxCommanders", function(window, box)
        window:List("Box/View/Commanders", others, function(row, other) self:ShowOther(row, other, box) end)
    end)
end

function ShipsPage:ShowOther(row, other, box)
    row:Picture("Icon", ZTUIUtils.LoadUserAvaterIcon(other:get("a").asString))
    row:Text("Text", CommanderNames.Of(other:get("n").asString))
    row:Text("Level", VaelLocalization.FormatUI("Lobby", "Level", other:get("l").asInt))
    row:Show("Part", other:Has("part"))
    if other:Has("part") then row:Get("Part", RewardGridPanel):Show(SharedPart.Of(other)) end
    row:OnTap("", function()
        box:Exit(ModalDialogExitCode.Close)
        ShipsPage.Ask(other:get("id").asString, function(answer)
            local commander = PlayerData.New()
            commander:LoadPlayer(answer)
            GoTo("UnitView", "", commander)
        end, self.view:Get("Waiting", "VaelRTRequestWaitingPanel"))
    end)
end
