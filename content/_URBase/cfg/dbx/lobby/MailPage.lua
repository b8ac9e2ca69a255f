-- The mailbox. Template: GUI/Page/Mail.
require "lobby/Page"

MailPage = Class("MailPage", Page)

function MailPage:Begin()
    local view = self.view
    view:OnTap("Letter/Actions/Claim", function() self:ClaimOne() end)
    view:OnTap("Letter/Actions/Delete", function() self:Delete(function() DataAPI.Mail_Delete(self.mail) end) end)
end

function MailPage:Open()
    self.mail = nil
    ZTWorldData.mails:DTRL_MailGet()
end

-- The list is new whenever a mail comes.
function MailPage:Update()
    self.isStale = self.isStale or self.list ~= ZTWorldData.mails.list
    Page.Update(self)
end

function MailPage:Refresh()
    self.list = ZTWorldData.mails.list
    local view, mails = self.view, TableOf(self.list)
    view:Show("Empty", #mails == 0)
    view:Show("List", #mails > 0)
    view:Show("Letter", #mails > 0)
    if #mails == 0 then return end

    local chosen = mails[1]
    for _, mail in ipairs(mails) do
        if self.mail and mail.id == self.mail.id then chosen = mail end
    end
    self.mail = chosen
    if not chosen.open then DataAPI.Mail_Open(chosen) end
    view:List("List/Rows", mails, function(row, mail) self:ShowRow(row, mail) end)
    self:ShowLetter(chosen)
end

function MailPage:ShowRow(row, mail)
    local hasGifts = #mail.attachments > 0
    local isDone = mail.claim or (mail.open and not hasGifts)
    row:Text("Text", mail.title)
    local ago = MailPage.Ago(mail.sendTime)
    row:Text("From", ago and mail.sender .. " · " .. ago or mail.sender)
    row:TextColor("Text", isDone and Colors.dim or Colors.white)
    row:Show("On", mail == self.mail)
    row:Show("Gift", hasGifts)
    if hasGifts then row:Picture("Gift", "icons", mail.claim and "check" or "gift") end
    row:OnTap("", function()
        self.mail = mail
        self:Refresh()
    end)
end

function MailPage:ShowLetter(mail)
    local view, canClaim = self.view, #mail.attachments > 0 and not mail.claim
    view:Text("Letter/Title", mail.title)
    view:Text("Letter/From", mail.sender)

    -- A letter with a gift stays until that is taken, and has a date that nobody will see.
    local left = -(MailPage.Days(mail.expirationTime) or -math.huge)
    view:Show("Letter/Until", left < 1000)
    view:Text("Letter/Until", VaelLocalization.FormatUI("Mail", "Until", math.max(1, left)))
    view:Text("Letter/Words", mail.text)
    RewardCells.ShowGifts(view, "Letter/Gifts", mail.attachments, mail.claim)
    view:Show("Letter/Actions/Claim", canClaim)
    view:Show("Letter/Actions/Delete", not canClaim)
    local function unless(isPossible, why) return not isPossible and VaelLocalization.GetUI("Mail", why) or nil end
    view:OnTapUnless("Letter/Actions/ClaimAll", unless(ZTWorldData.mails:HasCanClaim(), "NoGifts"), function() self:ClaimAll() end)
    view:OnTapUnless("Letter/Actions/DeleteAll", unless(ZTWorldData.mails:HasCanDelete(), "NoneRead"), function() self:Delete(DataAPI.Mail_DeleteAll) end)
end

function MailPage:ClaimOne() self:Claim({ self.mail }, function() return DataAPI.Mail_Claim(self.mail) end) end

-- One gift that doesn't fit, or that the game no longer knows, keeps no other mail closed.
function MailPage:ClaimAll()
    local mails = TableOf(ZTWorldData.mails.list, function(mail) return #mail.attachments > 0 and not mail.claim end)
    local fitting = TableOf(mails, function(mail) return not mail:IsOverMaxLimit() end)
    if #fitting == 0 or #fitting == #mails then return self:Claim(mails, DataAPI.Mail_ClaimAll) end
    self:Claim(fitting, function()
        local answer
        for _, mail in ipairs(fitting) do answer = DataAPI.Mail_Claim(mail) end
        return answer
    end)
end

-- What there is no room for stays in the mail.
function MailPage:Claim(mails, request)
    local rewards = RewardList.New()
    for _, mail in ipairs(mails) do
        if not mail.claim then
            for _, reward in pairs(mail.attachments) do rewards:Add(reward) end
        end
    end
    local isFull, why = rewards:IsAnyOverMaxLimit()
    if isFull then return VaelMsgScrollManager.ShowMsg(why) end
    local answer = self:Do(request)

    -- Only what can't be sent is answered at once.
    if not answer or answer.isRsp then return end
    ZTAudioPlayer.PlayOneShot("UIClaimComplete")
    Code2Lua.MessageBoxRewardShow.ShowRewards(rewards)
end

-- The next letter takes the place of the deleted one.
function MailPage:Delete(request)
    if self:IsTwice() then return end
    ZTAudioPlayer.PlayOneShot("UIDelete")
    self:Do(request)
end

function MailPage:Do(request)
    local answer = request()
    self:Refresh()
    return answer
end

-- Whole days since then by the player's calendar, negative for what is still to come. Nil for a time that nobody can read.
function MailPage.Days(time)
    if VaelDateTime.IsNoInitTime(time) then return nil end
    local function midnight(date)
        return tonumber(VaelDateTime.DateTimeToTimestamp(VaelDateTime.StringToDateTime(VaelDateTime.DateTimeToDateString(date))))
    end
    -- A day on which the clocks change is an hour shorter or longer.
    return math.floor((midnight(VaelNetworkTime.time) - midnight(time)) / 86400000 + 0.5)
end

function MailPage.Ago(time)
    local days = MailPage.Days(time)
    if not days then return nil end
    if days < 1 then return VaelLocalization.GetUI("Mail", "Today") end
    if days == 1 then return VaelLocalization.GetUI("Mail", "Yesterday") end
    return VaelLocalization.FormatUI("Mail", "DaysAgo", days)
end
