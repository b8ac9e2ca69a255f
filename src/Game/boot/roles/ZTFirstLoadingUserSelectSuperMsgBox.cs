using System.Text.RegularExpressions;

/// <summary>Lets those who help players into any role, by its number.</summary>
public partial class ZTFirstLoadingUserSelectSuperMsgBox : VaelModalDialog
{
    private const int IdLength = 24;

    private UserSelectResult _result = new();

    public InputField inputId;
    public Button buttonSearch;

    public static UserSelectResult ShowWindow(ServerEntryInfo serverEntryInfo) =>
        VaelModalDialogManager.ShowWindow("MessageBoxFirstLoadingUserSelectSuper")!
            .Get<ZTFirstLoadingUserSelectSuperMsgBox>()!._result = new UserSelectResult();

    public override void Awake() => buttonSearch.onClick += OnClickSearch;

    public void OnClickSearch()
    {
        var id = inputId.text.Trim();
        var problem = id.Length != IdLength ? "IdLengthError" : Chinese().IsMatch(id) ? "IdHasOtherChar" : null;
        if (problem is not null)
        {
            Tips.Above(inputId, VaelLocalization.GetUI("TextInputErrorMsg", problem));
            return;
        }

        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        _result.userId = id;
        _result.isDone = true;
        Exit(ModalDialogExitCode.Ok);
    }

    [GeneratedRegex("[\u4e00-\u9fa5]")]
    private static partial Regex Chinese();
}
