/// <summary>The sounds of the interface and the lobby. Each is called like its clip.</summary>
public enum ZTAudio
{
    None,
    UIButtonClick, UIOpen, UIOpenLoading, UIClose, UIError, UICancel, UISucc, UIGetItem, UISell, UIConfirm, UIRefuse, UIDelete,
    UIUnlock, UIChange, UIPurchaseComplete, UIClaimComplete,
    PartRemove, PartInstall, LevelUp, StarUp, UnitUse, UnitSelect, UnitZhanKai1, UnitZhanKai2, FleetEditorEnter,
    UICardAvaliable, UICardPick, UICardDraw, UICardUse,
    UIRobotHello, UIRobotSystemOffline, UIRobotSystemOnline,
    UIDriverCreate, UIDriverInstall, UIDriverUninstall,
}
