/// <summary>
/// Defines what the game asks of an advertisement network and how the network answers. Init hands
/// over the network's index and a VaelAdsCallbackInfo. After that, interstitials, banners and
/// rewarded videos are prepared, checked for readiness, shown and destroyed separately. Results
/// come back through the delegates, which carry the network's name and index, so one handler can
/// serve several networks.
/// </summary>
public delegate void AdsEvent_Loaded(string name, int index);
public delegate void AdsEvent_LoadFail(string name, int index, string msg);
public delegate void AdsEvent_PlayFail(string name, int index, string msg);
public delegate void AdsEvent_Show(string name, int index);
public delegate void AdsEvent_Click(string name, int index);
public delegate void AdsEvent_VideoReward(string name, int index, string type, int amount);
/// <summary>
/// The reward without name and index, for a receiver that doesn't need to know which network paid
/// it.
/// </summary>
public delegate void AdsCallback_VideoReward(string type, int amount);
public delegate void AdsCallback_LoadFail(string msg);

/// <summary>A network of advertisements.</summary>
public interface IVaelAds
{
    /// <summary>
    /// VaelAppTool.IsInitOK stays false until this is true for all networks in its list.
    /// </summary>
    bool isInitOK { get; }
    void Free();

    /// <param name="index">Its place among the networks of the channel.</param>
    void Init(VaelChlCfg cfg, int index, VaelAdsCallbackInfo callback);

    void PrepareInterstitial();
    void ShowInterstitial();
    void DestroyInterstitial();
    bool IsInterstitialReady();
    void PrepareBanner();
    void ShowBanner();
    void HideBanner();
    void DestroyBanner();
    bool IsBannerlReady();
    void PrepareRewardedVideo();
    void ShowRewardedVideo();
    void DestroyRewardedVideo();
    bool IsRewardedVideoReady();
    string GetAdsName();
}

/// <summary>Whom a network tells what has happened. Each may be missing.</summary>
public class VaelAdsCallbackInfo
{
    /// <summary>
    /// Nullable, so a network has to call them with ?.Invoke.
    /// </summary>
    public AdsEvent_Loaded? onInterstitialLoaded, onBannerLoaded, onRewardedVideoLoaded;
    public AdsEvent_LoadFail? onInterstitialLoadFail, onBannerLoadFail, onRewardedVideoLoadFail;
    public AdsEvent_PlayFail? onRewardedViedoPlayFail;
    public AdsEvent_Show? onInterstitialShow, onBannerShow, onRewardedVideoShow;
    public AdsEvent_Click? onInterstitialClick, onBannerClick, onRewardedViedoClick;
    /// <summary>
    /// Separate from onRewardedVideoShow: that a video was shown does not yet mean that its reward
    /// was earned.
    /// </summary>
    public AdsEvent_VideoReward? onVideoReward;
}
