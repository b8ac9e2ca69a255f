/// <summary>The pictures that a commander can wear, side by side. A touch puts one on.</summary>
public class AvatarChoices : EngineComponent
{
    public SceneObject choice;

    /// <summary>Where the player sees himself in this window.</summary>
    public Image worn;

    private readonly List<AvatarChoice> _choices = [];

    public override void Awake()
    {
        foreach (var avatar in ConfigUserAvatar._.Avatar)
        {
            var made = choice.Copy(transform).Get<AvatarChoice>()!;
            made.sceneObject.name = avatar.name;
            made.icon.sprite = UserAvatar.Find(avatar.name);
            made.button.onClick += () => Choose(avatar.name);
            _choices.Add(made);
        }
    }

    public override void OnEnable() => Mark(ZTWorldData.user.avatar);

    private void Choose(string avatar)
    {
        if (avatar == ZTWorldData.user.avatar)
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        Mark(avatar);

        // Refused, or without a line: he looks as before.
        UserAPI.AvatarModify(avatar).AddRspFail(request =>
        {
            if (this == null)
                return;
            Tips.Above(this, RspCodeBasic.GetMsg(request.rspCode));
            Mark(ZTWorldData.user.avatar);
        });
    }

    private void Mark(string avatar)
    {
        worn.sprite = UserAvatar.Find(avatar);
        foreach (var shown in _choices)
            shown.on.isActive = shown.check.isActive = shown.sceneObject.name == avatar;
    }
}

/// <summary>One of them.</summary>
public class AvatarChoice : EngineComponent
{
    public Image icon;
    public Button button;
    public SceneObject on, check;
}
