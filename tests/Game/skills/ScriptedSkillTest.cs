/// <summary>A skill, its buff, its finder and what it adapts to the ship, all written in Lua, in a real battle.</summary>
public class ScriptedSkillTest : SkillTest
{
    [SetUp]
    public void BeginScripts() => StartScripts();

    [Test]
    public void AScriptedSkillGivesAScriptedBuff()
    {
        VaelLuaClient.instance!.lua!.Run("""
            Rage = Class("Rage", SkillLua)
            function Rage:Construct(skill) self.skill = skill end
            function Rage:OnNew() self.skill.mode = SkillCastMode.Trigger end
            function Rage:OnStartCast()
                Buff.CreateAndAdd(self.skill.curTargetFinder:GetUnit(), self.skill, "Fury", "Fury", BuffGetMode.Normal)
            end

            Fury = Class("Fury", BuffLua)
            function Fury:Construct(buff) self.buff = buff end
            function Fury:InitSkill(skill) self.skill = skill end
            function Fury:OnInit() self.buff.duration = 5; self.part = self.skill.attr:Get("part") end
            function Fury:OnDamageBy(attacker, pick, from, info, crit, damage, now) return now * self.part end

            Weakest = Class("Weakest", SkillTargetFinderLua)
            function Weakest:Construct(skill, caller) self.skill = skill end
            function Weakest:AutoFind()
                self.unit = UnitManager.SearchUnitCurHpLowest(self.skill.unit.position, self.skill.unit.playerId, 0, UnitType.LvLarge)
                return self.unit ~= nil
            end
            function Weakest:IsTargetFound() return self.unit ~= nil end
            function Weakest:GetUnit() return self.unit end

            Careful = Class("Careful", SkillInfoModifierLua)
            function Careful:Construct(info) self.info = info end
            function Careful:OnSkillAttrLoad(unit) self.info.skillAttr.attr:set_Item("part", unit.hp / 4000) end
            """, "test");
        var (ship, friend, weakest) = (Ship(0, 0, 0), Ship(0, 0, 30), Ship(0, 30, 0));
        weakest.curHp = 500;
        var skill = Learn(ship, """<Controller class="Rage" modifier="Careful" /> <Generic duration="2" /> <Target finder="Weakest" />""");
        Assert.That(skill.defaultTargetFinder!.AutoFind("") && skill.Cast());
        Assert.That((Hit(friend, 100), Hit(weakest, 100)), Is.EqualTo((100, 25)));
        Run(seconds: 5.1f);
        Assert.That(Hit(weakest, 100), Is.EqualTo(100));
    }

    /// <summary>Also when it comes from the pool, where the last one left it.</summary>
    [Test]
    public void AScriptedBuffLastsAsItsClassSaysUnlessItsGiverKnowsBetter()
    {
        VaelLuaClient.instance!.lua!.Run("""
            Haste = Class("Haste", BuffLua)
            function Haste:Construct(buff) self.buff = buff end
            function Haste:InitSkill() end
            function Haste:OnNew() self.buff.duration = 3; self.buff.iconName = "Own" end
            """, "test");
        var ship = Ship(0, 0, 0);
        foreach (var (given, icon, lasts, shown) in new[] { (-1f, "", 3f, "Own"), (0, "Other", 0, "Other"), (-1, null, 3, "Own") })
        {
            var buff = Buff.CreateAndAdd2(ship, null, "Haste", "Haste", BuffGetMode.Normal, given, inputIconName: icon)!;
            Assert.That((buff.duration, buff.iconName), Is.EqualTo((lasts, shown)));
            ship.CancelBuff(buff);
        }
    }

    [Test]
    public void ABuffWithoutItsScriptIsNotGiven()
    {
        VaelLuaClient.instance!.lua!.Run("""
            Ghost = Class("Ghost", BuffLua)
            function BuffLua.Create() end
            """, "test");
        var ship = Ship(0, 0, 0);
        Assert.That(Buff.CreateAndAdd(ship, null, "Ghost", "Ghost", BuffGetMode.Normal), Is.Null);
        ExpectError("BufLua:tableObject == null, maybe lua name is wrong: Ghost");
        ExpectErrors();
        Assert.That(ship.GetBuffList(), Is.Empty);
    }

    [Test]
    public void ABuffThatFailsWhenItIsGivenGoesWithTheBattle()
    {
        var lua = VaelLuaClient.instance!.lua!;
        lua.Run("""
            known = setmetatable({}, { __mode = "k" })
            Stillborn = Class("Stillborn", BuffLua)
            function Stillborn:Construct(buff) self.buff = buff; known[self] = true end
            function Stillborn:InitSkill() error("wrong") end
            """, "test");
        Assert.That(Buff.CreateAndAdd(Ship(0, 0, 0), null, "Stillborn", "Stillborn", BuffGetMode.Normal), Is.Null);
        ExpectErrors();
        BuffManager.Clear();
        lua.Run("collectgarbage() isGone = next(known) == nil", "test");
        Assert.That(lua.Get<bool>("isGone"));
    }

    [TestCase("SkillTargetFinderLua")]
    [TestCase("BulletCtrlLua")]
    [TestCase("SkillAILua")]
    public void WhatAScriptMadeForABattleGoesWithIt(string family)
    {
        var lua = VaelLuaClient.instance!.lua!;
        lua.Run($$"""
            known = setmetatable({}, { __mode = "k" })
            Clinging = Class("Clinging", {{family}})
            function Clinging:Construct(owner) self.owner = owner; known[self] = true end
            """, "test");
        Given("Data/Info/Bullet/Clinging.xml", """<Bullet> <ModelRef name="Bullet/Shell" /> <Controller name="Clinging" /> </Bullet>""");
        InfoBullet.Init();
        var (ship, friend) = (Ship(0, 0, 0), Ship(0, 20, 0));
        BulletManager.CreateBullet("Clinging", Vector3.UnitY, default, ship, new AttackInfo(null));
        Learn<NotingSkill>(ship, """<Target finder="Clinging" />""").CreateTargetFinder(friend);
        ship.aiLogic.unitSkillCaster = new UnitSkillCaster(ship, "Clinging");
        ExpectErrors();
        Assert.That(Count(), Is.Not.Zero);
        ship.sceneObject.Destroy();
        // Shots are spare for one battle more.
        for (var i = 0; i < 2; i++)
        {
            BattleManagers.End();
            BattleManagers.Begin();
        }

        RunFrames();
        Assert.That(Count(), Is.Zero);

        int Count()
        {
            lua.Run("collectgarbage() count = 0 for _ in pairs(known) do count = count + 1 end", "test");
            return lua.Get<int>("count");
        }
    }

    [Test]
    public void WhatAdaptsASkillGoesWithItsPart()
    {
        var lua = VaelLuaClient.instance!.lua!;
        lua.Run("""
            known = setmetatable({}, { __mode = "k" })
            Clinging = Class("Clinging", SkillInfoModifierLua)
            function Clinging:Construct(info) self.info = info; known[self] = true end
            """, "test");
        var ship = Ship(0, 0, 0);
        var name = Info(ship, """<Controller class="SkillShowOnly" modifier="Clinging" />""").name;
        ship.part.skillInfoList.Add(ship.part, name, 0, 0, 0, SkillInfo.Remark_Fix);
        Assert.That(CountKnown(), Is.EqualTo(2));
        ship.sceneObject.Destroy();
        RunFrames();
        Assert.That(CountKnown(), Is.EqualTo(1));

        int CountKnown()
        {
            lua.Run("collectgarbage() count = 0 for _ in pairs(known) do count = count + 1 end", "test");
            return lua.Get<int>("count");
        }
    }

    [Test]
    public void TheReachSilencesAnEnemyAndCoolsHimDown()
    {
        VaelLuaClient.instance!.lua!.Run("""
            Gain = Class("Gain", BuffLua)
            function Gain:Construct() end
            function Gain:InitSkill() end
            """, "test");
        var (ship, enemy) = (Ship(0, 0, 0), Ship(1, 0, 40));
        ship.SetMainTarget(enemy);

        var jam = Learn(ship, """<Controller class="Jam" /> <Generic duration="4" /> <Target finder="SkillTargetEnemyMain" castDistance="70" />""");
        Assert.That(jam.defaultTargetFinder!.AutoFind("") && jam.Cast());
        Run(seconds: 3.9f);
        Assert.That(enemy.isForbidSkill && enemy.isForbidWeapon && enemy.HasBuff(jam.name));
        Run(seconds: 0.2f);
        Assert.That(enemy.isForbidSkill || enemy.isForbidWeapon || enemy.HasBuff(jam.name), Is.False);
        Assert.That(jam.Cast(), "A card can be drawn again");

        var water = Learn(ship, """<Controller class="ColdWater" /> <Generic duration="6" /> <Target finder="SkillTargetEnemyMain" castDistance="70" />""");
        GiveGain();
        Assert.That(water.defaultTargetFinder!.AutoFind("") && water.Cast());
        GiveGain();
        Assert.That(enemy.HasBuff("Gain"), Is.False);
        Run(seconds: 6.1f);
        GiveGain();
        Assert.That(enemy.HasBuff("Gain"));

        void GiveGain() => Buff.CreateAndAdd(enemy, null, "Gain", "Gain", BuffGetMode.Normal);
    }

    [Test]
    public void ColdWaterEndsFireThatOutlastsItsCard()
    {
        var (ship, enemy) = (Ship(0, 0, 0), UnitManager.CreatePrefabUnit(Battle.players[1]!, "Ember_Halberd", 1, 0)!);
        enemy.MoveCtrlResetPosition(new Vector3(0, 40, 0), 180);
        enemy.Valid();
        ship.SetMainTarget(enemy);
        Buff.CreateAndAdd(enemy, Learn<NotingSkill>(enemy, """<Generic duration="15" />"""), nameof(BuffKuangReGangYin), "Doubled", BuffGetMode.Normal);
        var gun = enemy.heavyWeapons[0];
        Assert.That(gun.cooldownBuffed, Is.LessThan(gun.cooldown));

        var water = Learn(ship, """<Controller class="ColdWater" /> <Generic duration="6" /> <Target finder="SkillTargetEnemyMain" castDistance="70" />""");
        Assert.That(water.defaultTargetFinder!.AutoFind("") && water.Cast());
        Run(seconds: 0.1f);
        Assert.That((gun.cooldownBuffed, enemy.isForbidMedic), Is.EqualTo((gun.cooldown, true)));
    }

    [Test]
    public void AScriptedMarkHearsOfItsCard()
    {
        Given("Model/TargetIndicator/Pointer.xml", """<Object> <BridgeComponent LuaClass="Pointer" /> </Object>""");
        var lua = VaelLuaClient.instance!.lua!;
        lua.Run("""
            Pointer = Class("Pointer")
            function Pointer:Show(skill, finder) told = finder:GetUnit().curHp end
            function Pointer:Cast(seconds) told = told .. " cast " .. seconds end
            function Pointer:Hide() told = told .. " hidden" return 1 end
            """, "test");
        var skill = Learn(Ship(0, 0, 0), """
            <Controller class="SkillHeiDong" /> <Target finder="SkillTargetSelf" indicator="Pointer" indicatorCastStayTime="2" />
            """);
        skill.ShowTargetIndicator();
        skill.Cast();
        Run(seconds: 2.1f);
        Assert.That(lua.Get<string>("told"), Is.EqualTo("1000 cast 2.0 hidden"));

        var mark = SkillTargetIndicatorManager.instance!.GetBelow<SkillTargetIndicator>(inactive: true)!.sceneObject;
        Assert.That(mark.isActive, "it fades");
        Run(seconds: 1);
        Assert.That(mark.isActive, Is.False);
    }

    [Test]
    public void AScriptedMarkIsFreeAgainWhenItSaysSo()
    {
        Given("Model/TargetIndicator/Star.xml", """<Object> <BridgeComponent LuaClass="Star" /> </Object>""");
        var lua = VaelLuaClient.instance!.lua!;
        lua.Run("""
            told = ""
            Star = Class("Star")
            function Star:Attach(marks) self.marks = marks; told = "new" end
            function Star:Init() told = told .. " init" end
            function Star:Show(size, from, to, color, text) told = told .. " " .. size .. " " .. from.x .. " " .. to.y .. " " .. color.g .. " " .. text end
            function Star:ShowEmpty() told = told .. " empty" end
            function Star:Hide(seconds) told = told .. " hide " .. seconds; self.marks:OnHidden(mark) end
            """, "test");
        var marks = Ship(0, 0, 0).positionIndicatorCtrl;
        var mark = marks.Get("Star")!;
        lua.Set("mark", mark);
        mark.Show(2, new Vector3(3, 0, 0), new Vector3(0, 4, 0), Color.white, "here").ShowEmpty().Hide(1);
        Assert.That((mark.inShown, marks.Get("Star")), Is.EqualTo((false, mark)));
        Assert.That(lua.Get<string>("told"), Is.EqualTo("new init 2.0 3.0 4.0 1.0 here empty hide 1.0 init"));
    }
}
