-- Lessons for newcomers. The table Data/Info/UIGuide says on which page each begins, and after which victory: every one comes once.
Lessons = {}

function Lessons.Check(page)
    if VaelUIGuide.InWorking() then return end
    for name, stage in pairs(VaelUIGuideInfo.instance or {}) do
        local begin = stage.showCondition
        if begin and begin.isAutoShow and begin.page == page and begin.missionPass == Missions.Passed()
            and ZTWorldData.playerBase.level >= begin.playerLevel and not ZTWorldData.userState:HasTutorial(name) then
            local function heard() DataAPI.UserState_TutorialAdd(name) end

            -- Whoever leaves a battle may not have heard the end of it.
            if page == "Battle" then return VaelUIGuide.Show(name, heard) end
            heard()
            return VaelUIGuide.Show(name)
        end
    end
end

-- What steps of lessons ask, by the names in the table.
TutorialSystem = {}

-- The player has moved a ship since he opened the page.
function TutorialSystem.IsFleetEditor() return ZTFleetUseEditorUIEventFunction.isMoved == true end

-- A new page of the lobby is there. Whoever goes to the first battle or on to another page at once only passes by.
UIGuideCheck = {}
function UIGuideCheck.Check()
    if not LobbyMainLua.isPassing and not LobbyMainLua.FirstTutorialBattle_IsNeedBoot() then Lessons.Check(LobbyPageManager.CurPage.name) end
end
