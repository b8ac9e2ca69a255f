public class PrivilegeTest : TableTest
{
    [Test]
    public void PrivilegesOfContractsAndVipLevelsAddUp()
    {
        Given("Data/Config/Privilege.xml", """
            <Privilege>
              <VipLevelMaxLevel value="3" />
              <Contract1Privilege> <Privilege type="PartCapacityAdd" value="20" /> </Contract1Privilege>
              <VipLevelPrivilegeList>
                <VipLevelPrivilege vipLevel="1"> <Privilege type="PartCapacityAdd" value="10" /> </VipLevelPrivilege>
                <VipLevelPrivilege vipLevel="3"> <Privilege type="PartCapacityAdd" value="15" /> <Privilege type="CruiseFleetUnlock" value="1" /> </VipLevelPrivilege>
              </VipLevelPrivilegeList>
            </Privilege>
            """);
        Assert.That(ConfigPrivilege.Init());

        ZTWorldData.topUp = new DataTopUp { contract1 = true, vipLevel = 2 };
        Assert.That((ConfigPrivilege.partCapacityAdd, ConfigPrivilege.GetCruiseFleetUnlock(1)), Is.EqualTo((30, false)));

        ZTWorldData.topUp = new DataTopUp { vipLevel = 3 };
        Assert.That((ConfigPrivilege.partCapacityAdd, ConfigPrivilege.GetCruiseFleetUnlock(1), ConfigPrivilege.GetCruiseFleetUnlock(2)),
            Is.EqualTo((25, true, false)));
        Assert.That(ConfigPrivilege.GetVipLevelWithPrivilege(PrivilegeType.CruiseFleetUnlock), Is.EqualTo(3));
        Assert.That(ConfigPrivilege.GetVipLevelWithPrivilege(PrivilegeType.FreeClaim), Is.EqualTo(-1));
    }
}
