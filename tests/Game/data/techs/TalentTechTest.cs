public class TalentTechTest : TableTest
{
    [TestCase("LightAttackAdd", 3, "Light: WeaponAttackAddPercent 5.5")]
    [TestCase("MiddleCrit", 4, "Middle: WeaponCritProbAdd 6.5, WeaponCritAttackAddPercent 2")]
    [TestCase("HeavyShield", 1, "", Description = "not in the table")]
    [TestCase("Greed", 1, "", Description = "nothing for ships")]
    public void TechnologiesMakeShipsBetter(string type, int level, string expected)
    {
        Given("Data/Define/TalentTech.xml", """
            <ZTTalentTechDefine>
              <Tech type="LightAttackAdd" value="2" valueLevelUpAdd="0.5"/> <Tech type="LightAttackAdd" value="99"/>
              <Tech type="MiddleCrit" value="2" value2="0.5" valueLevelUpAdd="0.5"/> <Tech type="Greed" value="1"/>
            </ZTTalentTechDefine>
            """);
        Assert.That(ZTTalentTechDefine.Init());

        var chars = new PlayerGlobalChars();
        ZTTalentTechDefine.RunTechCharFunc(Enum.Parse<ZTTalentTechType>(type), level, chars);
        var given = from ship in Enum.GetValues<DefenceType>()
                    let bonuses = chars.GetDefenceTypeChars(ship)
                    where bonuses.Count > 0
                    select $"{ship}: {string.Join(", ", bonuses.Select(c => FormattableString.Invariant($"{c.type} {c.valueFloat}")))}";
        Assert.That(string.Join("; ", given), Is.EqualTo(expected));
    }
}
