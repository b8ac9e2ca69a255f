/// <summary>The craft that a ship launches: a sign for each kind. A touch opens the craft's own card in place of the ship's.</summary>
public class ShipCraft : EngineComponent
{
    public SceneObject template;

    public void MC_Show(AssembleUnit ship)
    {
        transform.Clear();
        foreach (var (name, part, skill) in KindsOf(ship))
        {
            var sign = template.Copy(transform);
            sign.name = name;
            sign.transform.Find("Icon")!.Get<Image>()!.sprite = Icons.OfUnit(ship.player, name);
            sign.Get<Button>()!.onClick += () => Open(ship.player, name, part, skill, sign.transform);
        }
    }

    public static bool IsLaunchedBy(AssembleUnit ship, string craft) => KindsOf(ship).Any(made => made.name == craft);

    private static IEnumerable<(string name, Part part, SkillInfo skill)> KindsOf(AssembleUnit ship) =>
        (from part in ship.allParts
         from skill in part.skillInfoList.skillInfos
         where skill.launchedUnitName != ""
         select (name: skill.launchedUnitName, part, skill)).DistinctBy(made => made.name);

    private static void Open(PlayerData player, string name, Part part, SkillInfo skill, Transform touched)
    {
        if (player.sourceList is not ZT2GenericSourceList units)
        {
            // The ship is still on sale.
            Explain.Show((RectTransform)touched, $"{SimpleUnitDefine.GetNameText(name)}\n{SimpleUnitDefine.GetDescText(name)}");
            return;
        }

        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        var point = VaelPopupWindowHelper.GetPopupScreenPointAutoUpperOrLower(out var upper, (RectTransform)touched);
        var craft = units.GetOrCreateSimpleUnitSource(name, part, skill);
        VaelModalDialogManager.instance.Live()?.ExitAllPopup();
        GenericUnitInfoPopupWindowHelper.ShowPopupWindow(craft, point, upper);
    }
}
