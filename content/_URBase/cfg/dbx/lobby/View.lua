-- The parts of a screen by their paths, so that a script says only what they show:
--     view:Text("Head/Note", "2 left")
--     view:OnTap("Close", function() self:Close() end)
View = Class("View")

-- What more than one screen shows.
Colors = {
    white = "ece8dfff", quiet = "a4adbdff", dim = "7d8798ff", grey = "5a6c89ff", dark = "10151fff",
    gold = "ffb547ff", paleGold = "ffd08aff", red = "ff5a46ff", paleRed = "ff7a6aff", darkRed = "b02418ff", green = "58d68cff", blue = "4aa8ffff",
}
for name, hex in pairs(Colors) do Colors[name] = VaelColor.HexStrToColor(hex) end

-- Of a price that the player can't pay, as in all texts that name one.
Colors.unpaid = VaelColor.HexStrToColor(VaelAmount.ErrorColorStr)

-- What a table lacks is often found out half way, and half of a row might name one thing and sell another: it is filled whole or not there.
-- What lies within goes with it, or an answer could lose a part of its price.
local isFilling = false
local function fillWhole(object, fill, ...)
    object.isActive = true
    if isFilling then return fill(...) end
    isFilling = true
    object.isActive = Try(object.name .. " is not shown", fill, ...)
    isFilling = false
end

function View:Construct(object)
    self.object, self.found, self.parts, self.taps, self.lists = object, {}, {}, {}, {}
end

-- Windows are kept when they close and used again: each has one view as long as it lives.
local views = {}
function View.Of(window)
    local object = window.sceneObject
    if not views[object] then
        for known in pairs(views) do
            if IsGone(known) then views[known] = nil end
        end
        views[object] = View:New(object)
    end
    return views[object]
end

-- Opens a window, and fill(view, box) says what is in it. One that can't be filled closes again: what it said before may still be there.
function View.Open(name, fill)
    local box = VaelModalDialogManager.ShowWindow(name)
    if not Try(name .. " closes", fill, View.Of(box), box) then box:ExitForce(ModalDialogExitCode.Close) end
    return box
end

function View:At(path)
    if path == "" then return self.object end
    local at = self.found[path]
    if not at then
        local found = self.object.transform:Find(path)
        if not found then error("There is no " .. path .. " in " .. self.object.name, 2) end
        at = found.sceneObject
        self.found[path] = at
    end
    return at
end

function View:Get(path, class)
    local known = self.parts[class] or {}
    self.parts[class] = known
    known[path] = known[path] or self:At(path):GetComponent(class) or error("There is no such component at " .. path .. " in " .. self.object.name, 2)
    return known[path]
end

function View:Text(path, text) self:Get(path, EngineBridge.Text).text = text end
function View:TextColor(path, color) self:Get(path, EngineBridge.Text).color = color end
function View:Color(path, color) self:Get(path, EngineBridge.Image).color = color end

-- fill(): what is in it, for all that can be pressed there.
function View:Show(path, isShown, fill)
    local object = self:At(path)
    if isShown and fill then fillWhole(object, fill) else object.isActive = isShown end
end

function View:Enable(path, isEnabled) self:Get(path, EngineBridge.Button).interactable = isEnabled end
function View:Fill(path, amount) self:Get(path, EngineBridge.Image).fillAmount = amount end

function View.FindPicture(folder, name) return VaelResourceManager.instance:LoadAsset_Sprite(folder, name) end

-- A picture by the name under which the game asks for it, or one that is there already. In place of a missing one stands the sign for unknown things.
function View:Picture(path, picture, name)
    if type(picture) == "string" then
        local found = name and View.FindPicture(picture, name)
        if not found then VaelLog.Error("There is no picture " .. picture .. "/" .. tostring(name) .. " for " .. path .. " in " .. self.object.name) end
        picture = found
    end
    self:Get(path, EngineBridge.Image).sprite = picture or View.FindPicture("GUI/CommonIcon", "Unknown")
end

-- What has just changed swells for a moment.
function View:Swell(path, size)
    local changed = self:At(path).transform
    changed.localScale = Vector3(size, size, 1)
    EngineBridge.Tween.Scale(changed, 1, 0.3):Unscaled()
end

-- Only what was said last counts.
function View:OnTap(path, call)
    if not self.taps[path] then
        self:Get(path, EngineBridge.Button):AddListener(function() self.taps[path]() end)
    end
    self.taps[path] = call
end

-- For a button with a VaelButton: it is grey as long as there is a reason, and a touch tells it. "why" is nil when there is none.
function View:OnTapUnless(path, why, call)
    local button = self:Get(path, "VaelButton")
    button.interactable, button.errorMsg = why == nil, why or ""
    button:AddListener(call, nil, function() ZTUIUtils.ButtonClickError(button) end)
end

-- One child for each item, all made like the first one. show(row, item, number) fills it; a row is a View. One that can't be filled isn't there.
function View:List(path, items, show)
    local rows = self.lists[path]
    if not rows then
        rows = { View:New(self:At(path).transform:Child(0).sceneObject) }
        self.lists[path] = rows
    end

    -- All are made before the first one is filled: it may get a list of its own, which the others would have too.
    for i = #rows + 1, #items do rows[i] = View:New(rows[1].object:Copy(self:At(path).transform)) end
    for i, item in ipairs(items) do
        fillWhole(rows[i].object, show, rows[i], item, i)
    end
    for i = #items + 1, #rows do rows[i].object.isActive = false end
end

-- 48250 as "48,250".
function Amount(number) return VaelAmount.FormatThousandSeparated(math.floor(number)) end

-- What somebody has of what he needs: "1,200 / 3,000".
function AmountOf(has, needs) return Amount(has) .. " / " .. Amount(needs) end
