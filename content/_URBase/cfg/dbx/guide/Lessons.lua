-- Lessons for newcomers. The table Data/Info/UIGuide says on which page each begins, and after which victory: every one comes once.
Lessons = {}

local function hasWon(difficulty)
    for id = 1, Missions.Passed() do
        if Missions.Hardest(id) >= difficulty then return true end
    end
    return difficulty == 0
end

local function isErrand(period, id)
    return id < 0 or #TableOf(Quests.Of(period), function(quest) return quest.info.id == id and not quest.isTaken end) > 0
end

-- "tutorialStateName" is one of the questions below, which has to be answered with yes.
function Lessons.IsDue(begin)
    return (begin.missionPass < 0 or begin.missionPass == Missions.Passed()) and ZTWorldData.playerBase.level >= begin.playerLevel
        and hasWon(begin.difficult) and isErrand("Day", begin.questMainId) and isErrand("Week", begin.questSideId)
        and (begin.tutorialStateName == "" or TutorialSystem[begin.tutorialStateName]())
end

-- Where a lesson waits for the player; nothing when he has had it, when it can't begin, or when it belongs to no page.
function Lessons.PageOf(name)
    local stage = VaelUIGuideInfo.GetStage(name)
    local begin = stage and stage.showCondition
    local isOnPage = begin and begin.isAutoShow and begin.page ~= "" and begin.page ~= "Battle"
    return isOnPage and not ZTWorldData.userState:HasTutorial(name) and Lessons.IsDue(begin) and begin.page or nil
end

function Lessons.Check(page)
    for name, stage in pairs(VaelUIGuideInfo.instance or {}) do
        local begin = stage.showCondition
        if begin and begin.isAutoShow and begin.page == page and not ZTWorldData.userState:HasTutorial(name)
            and Lessons.IsDue(begin) then
            local function heard() DataAPI.UserState_TutorialAdd(name) end

            -- Whoever leaves a battle, or what ends by itself, may not have heard the end of it.
            if page == "Battle" or not stage.isAllowSkip then return VaelUIGuide.Show(name, heard) end
            -- Whoever leaves the yard before he has touched a tab is invited again.
            if name ~= "FreeLook" then heard() end
            return VaelUIGuide.Show(name)
        end
    end
end

-- What steps of lessons ask, by the names in the table.
TutorialSystem = {}

-- The player has moved a ship since he opened the page.
function TutorialSystem.IsFleetEditor() return ZTFleetUseEditorUIEventFunction.isMoved == true end

-- Another one flies with the fleet now.
function TutorialSystem.IsFleetEditor2() return ZTFleetUseEditorUIEventFunction.hasJoined == true end

-- Some ship stays at home.
function TutorialSystem.HasFreeShip()
    for _, ship in pairs(ZTWorldData.player.sourceList.customUnits) do
        if not ZTFleetUseEditorUIEventFunction.IsInUse(ship) then return true end
    end
    return false
end

-- What a victory brought still lies in the store: the plate of the first one, and later a drill.
local function hasSpare(isMeant)
    return #TableOf(ZTWorldData.parts.all, function(part) return part.installOn == 0 and isMeant(part) end) > 0
end
function TutorialSystem.HasPlate() return hasSpare(function(part) return part.sub == PartSub.ModuleArmor end) end
function TutorialSystem.HasDrill() return hasSpare(function(part) return part.name == "WH_Drill" end) end

-- Chests can be opened where they are won, too, and the shop may still be closed.
local function hasChest(name) return BasePage.HasShop() and ZTWorldData.items:GetAmount(name) > 0 end
function TutorialSystem.HasPartChest() return hasChest("PartChest") end
-- Whoever has opened one knows what it holds.
function TutorialSystem.HasHeroChest() return hasChest("HeroChest") and ZTWorldData.scStates:GetInt("LuckHero") == 0 end

-- A ship of the fleet could have the first star of all.
function TutorialSystem.HasFirstStar()
    return #TableOf(ZTWorldData.parts.all, function(part) return part.star > 0 end) == 0 and Fleets.Has(ShipStars.IsPossible)
end

-- A part of the fleet can't grow before it has a star, which the player can pay.
function TutorialSystem.NeedsStar() return Fleets.Has(ShipStars.IsNeeded) end

function TutorialSystem.HasErrands() return Quests.AreOpen() end

local function hasShield(ship)
    return #TableOf(ZTWorldData.parts.all, function(part) return part.installOn == ship and part.sub == PartSub.ShieldGen end) > 0
end

-- The first ship of the fleet has a shield generator; all of them have one.
function TutorialSystem.IsInstallShieldGen() return hasShield(Fleets.Get()[1]) end
function TutorialSystem.IsInstallShieldGen1()
    for _, ship in ipairs(Fleets.Get()) do
        if ship > 0 and not hasShield(ship) then return false end
    end
    return true
end

-- A page has something to teach.
function TutorialSystem.ExcuteUITutorial(page)
    Turns.Take("Lesson", function() Lessons.Check(page) end)
end

-- A new page of the lobby is there.
UIGuideCheck = {}
function UIGuideCheck.Check()
    local page = LobbyPageManager.CurPage.name
    if page == "Parts" or page == "Captains" then BasePage.SeeParts(page == "Captains") end
    TutorialSystem.ExcuteUITutorial(page)
end
