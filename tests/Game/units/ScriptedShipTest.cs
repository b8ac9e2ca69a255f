/// <summary>Ships that scripts fly, with guns that scripts fire.</summary>
public class ScriptedShipTest : BattleTest
{
    [Test]
    public void AScriptFliesAShipAndFiresItsGun()
    {
        StartScripts();
        VaelLuaClient.instance!.lua!.Run("""
            Ferry = Class("Ferry", UnitCtrlLua)
            function Ferry:Construct(unit) self.unit = unit end
            function Ferry:OnNew(info) self.pace = info:ReadInfoFloat("pace", 0) end
            function Ferry:OnAppear() return 2.5 end
            function Ferry:GetSpeed() return self.isOff and self.pace or 0 end
            function Ferry:Command(cmd) self.isOff = cmd == 1 end
            function Ferry:OnUpdate()
                if self.isOff then self.unit:MoveCtrlPosition(self.unit.position + self.unit.up * (self.pace * EngineBridge.EngineTime.deltaTime)) end
            end
            function Ferry:Invoke(method, data) return method .. data end

            Sting = Class("Sting", WeaponCtrlLua)
            function Sting:Construct(weapon) self.weapon, self.wait = weapon, 0 end
            function Sting:SetMainTarget(unit) self.target = unit end
            function Sting:OnUpdate()
                self.wait = self.wait - EngineBridge.EngineTime.deltaTime
                if not self.target or self.wait > 0 then return end
                self.wait = self.weapon.cooldownBuffed
                local pick = TargetPick.New()
                if pick:From(self.target, Vector2(0, 0)) then pick:TakeAttack(self.weapon.attackInfo, self.weapon.unit) end
            end
            """, "test");
        GivenShip("Ferryman", hull: 100, """<Weapon class="Sting.lua" damageType="Real"> <AttrBase attack="30" cooldown="2" /> </Weapon>""",
            engine: """class="Ferry" pace="4" """);
        var (ferry, target) = (UnitManager.CreateSimpleUnit(Battle.players[0]!, "Ferryman", 1, 0)!, Ship(1, 0, 50));
        Assert.That(ferry.Appear("", makeValid: true), Is.EqualTo(2.5f));
        Run(seconds: 2.6f);
        ferry.SetMainTarget(target);
        ferry.Command(UnitCtrlCmd.Move);
        Run(seconds: 3);
        Assert.That((ferry.isValid, ferry.speed, target.hp - target.curHp), Is.EqualTo((true, 4, 60)));
        Assert.That(ferry.position.Y, Is.EqualTo(12).Within(0.5f));

        var isLua = false;
        Assert.That((ferry.Invoke("sail", "or"), ferry.GetUnitMainCtrlObj(ref isLua) is LuaTable && isLua), Is.EqualTo(((object)"sailor", true)));
    }

    /// <summary>They begin with what its table says, where a slip is easily made.</summary>
    [Test]
    public void AShipFliesThoughItsScriptsFailToBegin()
    {
        StartScripts();
        VaelLuaClient.instance!.lua!.Run("""
            Wreck = Class("Wreck", UnitCtrlLua)
            function Wreck:Construct() end
            function Wreck:OnNew() error("adrift") end
            Dud = Class("Dud", WeaponCtrlLua)
            function Dud:Construct() end
            function Dud:OnNew(info) self.pace = info:ReadInfoFloat("pace", 0) end
            """, "test");
        GivenShip("Dinghy", hull: 100, """<Weapon class="Dud" pace="fast" />""", engine: """class="Wreck" """);
        var dinghy = Ship(0, 0, 0, "Dinghy");
        ExpectError("Wreck.OnNew: test:3: adrift");
        ExpectError("Dud.OnNew: ");
        Run(seconds: 1);
        Assert.That(dinghy.isValid);
    }
}
