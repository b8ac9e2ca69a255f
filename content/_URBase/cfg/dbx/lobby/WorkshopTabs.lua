-- Leads from one half of the workshop to another; the way back leads out of all of them. A tab that is not open yet is not there,
-- and neither is the row while there is only one. Template: GUI/Pieces/WorkshopTabs, on a page each.
require "lobby/View"

WorkshopTabs = Class("WorkshopTabs")

-- Tabs by their pages. What stands in a forge's table opens with it.
local tabs = { Workshop = "Traits", Build = "Build", Stores = "Stores" }

function WorkshopTabs:Awake(object)
    self.view = View:New(object)
    for page, tab in pairs(tabs) do
        self.view:OnTap(tab, function()
            ZTAudioPlayer.PlayOneShot("UIButtonClick")
            LobbyPageManager.instance:Show(page, "", nil, 0.3, false, 1)
        end)
    end
end

function WorkshopTabs:OnEnable()
    local view, here = self.view, self.view.object.transform.parent.name
    view:Show("Build/New", here ~= "Build" and Forge.HasNews())
    local hasOthers = Forge.IsOpen("Stores") or Forge.IsOpen("Build")
    for page, tab in pairs(tabs) do
        view:Show(tab, page == "Workshop" and hasOthers or page ~= "Workshop" and Forge.IsOpen(page))
        view:Show(tab .. "/On", page == here)
    end
end
