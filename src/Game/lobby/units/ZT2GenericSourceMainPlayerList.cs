using System.Collections;

/// <summary>The ships of the signed-in player. They are built while he logs in.</summary>
public class ZT2GenericSourceMainPlayerList : ZT2GenericSourceList, LoadTaskAsync.ILoginTaskAsyncBridge
{
    private const int ShipsPerFrame = 3;

    /// <summary>Connects the lists with the players whose units they hold.</summary>
    public static void Connect()
    {
        PlayerData.newSourceList = static side => side.playerType == PlayerType.MainUser ? new ZT2GenericSourceMainPlayerList() : new ZT2GenericSourceList();
        SystemTool.onClearMemory = static () =>
        {
            PlayerData.ClearTempSourceList();
            own?.ClearAllSimpleUnitSource();
        };
        RewardCustomUnit.onShipsChanged = static () => own?.ReloadCustomUnits();
        RewardCustomUnit.describe = ZT2GenericSource.AssembleUnitDesc;
        PartRecast.onReload = static part =>
        {
            PartFitting.Renew(part);
            PartWarehouseMainPanel.instance.Live()?.partView.Reload();
            LobbyPageManager.CurPage.Live()?.Get<WorkshopPage>()?.OnReload(part);
        };
        DataCustomUnitList.onRemove = static id => own?.RemoveCustomUnits(id);
    }

    public override void Load(PlayerData data)
    {
        base.Load(data);
        CheckSlotSamePart();
    }

    public virtual void Start(LoginTaskAsyncResultWait wait, string taskId)
    {
        wait.completeCount = 0;
        wait.isOK = false;
        wait.isComplete = false;
        wait.totalCount = simpleUnits.Count + customUnits.Count;
        ZT2GenericSourceExhibitNode.Create().StartTask(BuildShips(wait));
    }

    public virtual void GiveUp(string taskId) { }
    public virtual bool ReadyCheck(string taskId) => true;

    /// <summary>None is known by the name of its kind.</summary>
    public virtual ZT2GenericSource? GetGenericUnit(string unitName) => null;

    private IEnumerator BuildShips(LoginTaskAsyncResultWait wait)
    {
        for (var i = 0; i < customUnits.Count; i++)
        {
            _ = customUnits[i].unit;
            wait.completeCount++;
            if (i % ShipsPerFrame == ShipsPerFrame - 1)
                yield return null;
        }

        wait.isOK = true;
        wait.isComplete = true;
    }
}
