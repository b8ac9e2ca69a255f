/// <summary>What a player hears of his own ships.</summary>
public class BattleSoundsTest : SkillTest
{
    private static string Heard => string.Join(' ', ZTAudioPlayer.instance!.GetAllBelow<ZTAudioHelper>().Select(helper => helper.source.clip!.name));

    [SetUp]
    public void Listen()
    {
        var sounds = VaelAudioClipManager.CreateManager();
        sounds.LoadFromResource("Audio/Game");
        ZTAudioPlayer.Create(sounds);
        Add<BattleSounds>();
    }

    [TestCase("Damage", "CardAttack")]
    [TestCase("Shield|Defence", "CardDefence")]
    [TestCase("Recover", "Repair")]
    [TestCase("Debuff|BuffSelf", "CardHarm")]
    [TestCase("BuffSelf\" sound=\"CardPoints", "CardPoints")]
    [TestCase("AntiAir", "CardAttack", "BuffZhuanZhuFangKong")]
    public void ACardTellsWhatItIsFor(string usage, string sound, string buff = "BuffDefenceAdd")
    {
        var card = $"""
            <Category useMode="SelfCard" cardUsage="{usage}" /> <Controller class="SkillSelfBuffTrigger" />
            <Info buff="{buff}" /> <Target finder="SkillTargetSelf" />
            """;
        Cast(Learn(Ship(1, 0, 0), card));
        Assert.That(Heard, Is.Empty, "the enemy's");
        Cast(Learn(Ship(0, 0, 0), card));
        Assert.That(Heard, Is.EqualTo(sound));
    }

    [Test]
    public void AShipCallsForHelpOnceInTenSeconds()
    {
        var (ship, friend) = (Ship(0, 0, 0), Ship(0, 30, 0));
        Assert.That((Falls(ship), Falls(ship), Falls(friend)), Is.EqualTo(("HullLow", "", "HullLow")));
        Run(seconds: 8);
        Assert.That(Falls(ship), Is.EqualTo("HullLow"));

        string Falls(Unit unit)
        {
            unit.curHp = unit.hp;
            Hit(unit, 100);
            Assert.That(Heard, Is.Empty, "it is well");
            Hit(unit, 700);
            var heard = Heard;
            Run(seconds: 2);
            return heard;
        }
    }

    /// <summary>Of the own ships, when it happens and not before.</summary>
    [TestCase("ShieldLow")]
    [TestCase("ShieldCharge")]
    [TestCase("Stunned")]
    [TestCase("BuffGood")]
    [TestCase("BuffBad")]
    public void WhatBefallsAShipIsHeard(string sound)
    {
        GameLoader.LoadTexts("English");
        for (var side = 1; side >= 0; side--)
        {
            var ship = UnitManager.CreatePrefabUnit(Battle.players[side]!, "Ember_Halberd", 1, 0)!;
            ship.MoveCtrlResetPosition(new Vector3(0, side * 100, 0), 0);
            ship.Valid();
            ship.shield!.Open();
            Run(seconds: 5);
            Hit(ship, ship.shield.hp / 2);
            Assert.That(Heard, Is.Empty);
            Befall(ship, sound);
            Assert.That(Heard, Is.EqualTo(side == 0 ? sound : ""));
        }
    }

    /// <summary>Whoever begins with all of them knows it.</summary>
    [Test]
    public void CardPointsAreHeardWhenTheyAreFullAgain()
    {
        var ship = UnitManager.CreatePrefabUnit(Battle.players[0]!, "Ember_Halberd", 1, 0)!;
        ship.Valid();
        Run(seconds: 5);
        BattleHumanMainUnitSelect.mainUnit = ship;
        ship.cardPoint = ship.cardPointMaxBuffed;
        Battle.Send(BattleMessage.BattleStart);
        RunFrames(3);
        Assert.That(Heard, Is.EqualTo("BattleBegin"));
        Run(seconds: 5);
        ship.cardPoint = 0;
        RunFrames(3);
        Assert.That(Heard, Is.Empty);
        ship.cardPoint = ship.cardPointMaxBuffed;
        RunFrames(3);
        Assert.That(Heard, Is.EqualTo("CardPointsFull"));
    }

    /// <summary>The player sees his own hand, and hears what his other captains do.</summary>
    [TestCase(0, false, true)]
    [TestCase(0, true, false)]
    [TestCase(1, false, false)]
    public void ACardThatAFriendPlaysIsHeard(int side, bool isCommanded, bool isHeard)
    {
        var ship = (AssembleUnit)BattleUnitCreator.CreatePrefabUnit(side, "Ember_Maul", 1, 0, default, 0)!;
        Run(seconds: 5);
        ship.curHp--;
        ship.cardPoint = ship.cardPointMaxBuffed;
        BattleHumanMainUnitSelect.mainUnit = isCommanded ? ship : null;
        var player = ship.aiLogic.cardPlayer = new BattleCardPlayer(ship, "BattleCardPlayerAI", 4, false, false);
        player.SetHumanCtrl(true);
        player.Update();
        Assert.That(player.GetHandCardList().Find(card => card.isPlayable)!.Play());
        Assert.That(Heard.Split(' ').Contains("CardFriend"), Is.EqualTo(isHeard));
    }

    /// <summary>Those who are there from the start are seen.</summary>
    [TestCase(0, 60, "")]
    [TestCase(1, 1, "")]
    [TestCase(1, 60, "FleetArrive")]
    public void EnemiesWhoComeLaterAreHeard(int side, float time, string sound)
    {
        Battle.time = time;
        Ship(side, 0, 0);
        Assert.That(Heard, Is.EqualTo(sound));
    }

    private void Befall(Unit ship, string what)
    {
        switch (what)
        {
            case "ShieldLow":
                Hit(ship, ship.shield!.hp / 3);
                break;
            case "ShieldCharge":
                ship.shield!.TakeMedic(ship, default, new MedicInfo(null), false, 10, false, false, null);
                break;
            case "Stunned":
                ship.ForbidMove(null, default, 1);
                break;
            default:
                var effect = what == "BuffGood" ? nameof(BuffDefenceAdd) : nameof(BuffDfDamageTypeIncrease);
                Buff.CreateAndAdd(ship, Learn<NotingSkill>(ship), effect, effect, BuffGetMode.Normal);
                break;
        }
    }

    private void Cast(Skill skill)
    {
        Assert.That(skill.defaultTargetFinder!.AutoFind("") && skill.Cast());
        RunFrames();
    }
}
