/// <summary>Small scripts that use what the game shows them as a page or a battle would, for a player who has just signed in.</summary>
public class ScriptSurfaceTest : SessionTest
{
    [TestCase("costs", """
        local cost = ConsumeAccount.New(AccountType.Money, 400)
        local body = JsonNode.New()
        local canPay = cost:CheckBalanceOrPick()
        cost:AS_ApplyCost(body, "Test")
        local left = ZTWorldData.account.money
        cost:ASRollback()
        return ("%s %d %d %d"):format(canPay, left, ZTWorldData.account.money, body:get("accountCosts"):get(0):get("amount").asInt)
        """, "true 9600 10000 400")]
    [TestCase("chests", """
        local sum = 0
        for _, item in pairs(ConfigChestList.Get("PartChest").items) do sum = sum + item.prob end
        return sum .. " " .. tostring(ConfigChestList.Get("Nothing"))
        """, "100.0 nil")]
    [TestCase("star map and missions", """
        local text
        InfoStarMapPointListBase.Init(function(points)
            if points[0].type ~= "Mission" then return end
            local event = points[0].events[0]
            local win = event:GetResult("Win")
            text = InfoMission.Get(math.tointeger(tonumber(event.execParam))).quest.quest .. " " .. #RewardFactory.CreateByArray(win.rewards)
        end)
        return text
        """, "EnemyClear 4")]
    [TestCase("ships and their parts", """
        local ship, names = ZTWorldData.customUnits:Get(1), {}
        for _, slot in pairs(ship.slots) do
            local part = ZTWorldData.parts:Get(slot.id)
            if part and part.type == PartType.Weapon then names[#names + 1] = part.name .. "=" .. ConfigPartPrice.GetPartLevelUpMoneyCost(part) end
        end
        table.sort(names)
        return ship:GetMainFrameName() .. " " .. #names .. " " .. names[1]:match("%a+_%a+")
        """, "MF_Halberd 3 WH_RailGun")]
    [TestCase("states and permissions", """
        local before = ZTWorldData.states:GetStr("Fleet.Main.1")
        local set = PlayerStateValueSet.New("Fleet.Main.1")
        set.setStr, set.valueStr = true, "3,2,1"
        DataAPI.PlayerStates_Set(set)
        return before .. " " .. ZTWorldData.states:GetStr("Fleet.Main.1") .. " " .. ZTWorldData.permissions:GetAmount("CustomUnitSlotLevel.ModuleArmor")
        """, "1,2,3 3,2,1 0")]
    [TestCase("states, whose text nil empties", """
        local set, body = PlayerStateValueSet.New("Fleet.Main.1"), JsonNode.New()
        set.setStr, set.valueStr = true, nil
        ZTWorldData.states:AS_Set(set, body)
        return tostring(body:get("playerStateSets"):get(0):get("str"))
        """, "\"\"")]
    [TestCase("files and codes", """
        VaelPersistentFile.Save("Notes", ".txt", "Captain's log")
        local text = VaelPersistentFile.Load("Notes", ".txt")
        VaelPersistentFile.Delete("Notes", ".txt")
        local key = "0123456789abcdef"
        return VaelSecurity.Decrypt(key, VaelSecurity.Encrypt(key, text)) .. " " .. tostring(VaelPersistentFile.Exists("Notes", ".txt"))
        """, "Captain's log false")]
    [TestCase("XML", """
        local fleet = VaelXmlRead.ReadBytes("<Fleet size='2'><Ship name='Pike'>3</Ship><Ship name='Swift'>4</Ship></Fleet>", "", VaelFile.EncryptionMode.None)
        local text = VaelXmlUtils.ReadAttrInt(fleet.DocumentElement, "size")
        for _, ship in pairs(fleet.DocumentElement:Elements()) do text = text .. ship:GetAttribute("name") .. ship.InnerText end
        return text
        """, "2Pike3Swift4")]
    [TestCase("lists", """
        local list = ListOf("int", { 3, 8, 5, 6 })
        local function isEven(n) return n % 2 == 0 end
        local sum = 0
        list:ForEach(function(n) sum = sum + n end)
        return ("%d %d %d %s %d %d %d"):format(list:Find(isEven), list:FindIndex(isEven), #list:FindAll(isEven),
            list:Exists(function(n) return n > 8 end), sum, list:RemoveAll(isEven), #list)
        """, "8 1 2 false 22 2 2")]
    [TestCase("growth, whole and in fractions", """
        local part = EngineBridge.SceneObject.New("Part"):AddComponent(Part)
        local whole = ConfigPartGrowth.GetOneStarUpAdd(OutInt, part, 10, 2, 3)
        local exact = ConfigPartGrowth.GetOneStarUpAdd(OutFloat, part, 10, 2, 3)
        return math.type(whole) .. " " .. math.type(exact)
        """, "integer float")]
    [TestCase("battle records, which it may keep", """
        Chronicle = Class("Chronicle")
        local kept = {}
        function Chronicle:OnMessage(message) kept[#kept + 1] = message end
        local bridge = EngineBridge.SceneObject.New("Chronicle"):AddComponent(VaelLua.VaelLuaClassBridge)
        bridge:LuaAwake("Chronicle")
        VaelFramework.VaelFacade.instance:RegisterNsViewCommand(BattleRecordDispatcher.NS, bridge, BattleRecordMessage.MessageName)
        for i = 1, 2 do BattleRecordDispatcher.UserDefine(nil, Vector3(), nil, "Boarded" .. i, i, false, true, true) end
        return kept[1].userDefineName .. kept[1].value .. kept[2].userDefineName .. kept[2].value
        """, "Boarded11Boarded22")]
    [TestCase("hints, which whoever showed them can hide", """
        local page, other = {}, {}
        VaelPopupTextWindow.ShowMsg("Docked", Vector2(), 15, page)
        VaelPopupTextWindow.HideMsg(other)
        local stays = VaelPopupTextWindow.IsShownForCaller(page)
        VaelPopupTextWindow.HideMsg(page)
        return tostring(stays) .. tostring(VaelPopupTextWindow.IsShown())
        """, "truefalse")]
    [TestCase("ids with all their digits", """
        local body = JsonNode.New()
        body:Set("id", 9007199254740993)
        return tostring(body)
        """, "{\"id\":9007199254740993}")]
    [TestCase("places with two or three parts, where a function has several forms", """
        return tostring(TargetPick.New():From(BulletTarget.New(), Vector3(1, 2, 0))) .. tostring(BulletTarget.New():RotateToTarget(5, Vector2(1, 2), 0))
        """, "falsefalse")]
    [TestCase("sounds, by their names only", """
        ZTAudioPlayer.PlayOneShot("UIClose")
        return select(2, pcall(ZTAudioPlayer.PlayOneShot, 4)):match("[^\n]+")
        """, "invalid arguments to method: ZTAudioPlayer.PlayOneShot")]
    [TestCase("times and numbers", """
        local time = VaelDateTime.StringToDateTime("2026-12-23 05:00:00")
        return TimeUtils.FormatTime(3725) .. " " .. VaelDateTime.GetDayOfWeek(time, true)
            .. " " .. VaelAmount.FormatAbbreviate(12500, false) .. " " .. VaelMath.WrapAngle(370)
        """, "01:02:05 3 12.5K 10.0")]
    [TestCase("tangents", """
        local lines = VaelMath2D.TangentLineToCircleThroughPoint(Vector2(5, 0), 3, Vector2())
        return ("%d %.1f %.1f"):format(#lines, lines[0].origin.x, math.abs(lines[1].direction.y))
        """, "2 5.0 0.6")]
    [TestCase("chance", """
        local seen = {}
        for _, n in pairs(VaelRandom.CreateDisorderNumberArray(5)) do seen[n] = true end
        local n = VaelRandom.RangeInt(3, 4)
        return #seen .. " " .. n .. " " .. VaelRandom.Choose(0, 1, 0)
        """, "4 3 1")]
    [TestCase("definitions", """
        local research = InfoGenericUnitResearch.Get("Pike")
        return research.unlockCount .. " " .. tostring(research.rarity)
            .. " " .. tostring(SimpleUnitDefine.GetDefenceType("Pike")) .. " " .. InfoSkill.Get("MissileVolley").name
        """, "20 Radiant Middle MissileVolley")]
    [TestCase("affixes and their kinds", """
        local known = InfoAffix.GetAll():get(0)
        return tostring(InfoAffix.Get(known.id) == known) .. " " .. tostring(InfoAffix.GetAffixPackage("Nothing")) .. " " .. DataGenericUnit.New("Pike").level
        """, "true nil 1")]
    [TestCase("messages", """
        Listener = Class("Listener")
        function Listener:OnMessage(message) heard = message.name end
        local object = EngineBridge.SceneObject.New("Listener")
        local bridge = object:AddComponent(VaelLua.VaelLuaClassBridge)
        bridge:LuaAwake("Listener")
        VaelFramework.VaelFacade.instance:RegisterViewCommand(bridge, "Landed")
        VaelFramework.VaelFacade.instance:RemoveMultiCommand("Lost", "Left")
        VaelFramework.VaelFacade.instance:SendMessageCommand("Landed")
        return heard
        """, "Landed")]
    [TestCase("requests", """
        local answer = "waits"
        DataAPI.Mail_Get():AddRspSucc(function(request) answer = request.dataRsp:get("mails").count end)
        return function() return answer ~= "waits" and tostring(answer) end
        """, "1")]
    [TestCase("load tasks", """
        local queue, done = LoadTaskQueue.New(), ""
        queue:AddTask(LoadTaskSimpleSync.New("First", function() done = done .. "1" return 0 end))
        queue:AddTask(LoadTaskSimpleSync.New("Second", function() done = done .. "2" return 0 end))
        return function() queue:OnUpdate() return queue.isAllDone and done end
        """, "12")]
    [TestCase("windows", """
        local box = VaelModalDialogManager.ShowWindow_MessageBoxYesNo():ShowMsgWithText("Dock?")
        local answer = ""
        box:SetExitCallback(ModalDialogExitCode.Yes, function() answer = "docked" end)
        return function()
            if answer == "" then box:ExitForce(ModalDialogExitCode.Yes) end
            return answer ~= "" and answer
        end
        """, "docked")]
    [TestCase("windows with a function for each answer", """
        local answers = { [ModalDialogExitCode.Ok] = function(box) answer = tostring(box.exitCode) end }
        VaelModalDialogManager.ShowOld("MessageBoxOK", DictionaryOf(ModalDialogExitCode, "ModalDialogExitCallback", answers))
        return function() VaelModalDialogManager.ExitWindowForce("MessageBoxOK", ModalDialogExitCode.Ok) return answer end
        """, "Ok")]
    public void AScriptCanUse(string what, string script, string expected)
    {
        Resources.Load<SceneObject>("GUI/Prefab/SceneUI")!.Copy();
        LogIn();
        var lua = VaelLuaClient.instance.lua!;
        lua.Run($"function Use()\n{script}\nend result = Use() if type(result) == 'function' then later = result result = nil end", what);
        Await(() =>
        {
            lua.Run("if later then result = later() or nil end", what);
            return lua.Get<string>("result") is not null || lua.Get<LuaFunction>("later") is null;
        });
        Assert.That(lua.Get<string>("result"), Is.EqualTo(expected));
    }
}
