/*
 * Stands in for an advertisement network and serves as the base of real ones. Its operations write
 * to the log, and Init stores the index and callbacks for later reports. After SetSimMode the
 * Prepare methods raise the ready flags, and ShowRewardedVideo pays a reward through the callback.
 * Without simulation the flags stay as a derived class sets them.
 */
using System.Runtime.CompilerServices;

/// <summary>Shows nothing. In simulation each video that was prepared earns its reward at once.</summary>
public class VaelAdsBase : IVaelAds
{
    /// <summary>
    /// Starts as an empty object instead of null, so a report before Init goes nowhere and doesn't
    /// fail.
    /// </summary>
    protected VaelAdsCallbackInfo _callback = new();
    protected string _adsName = nameof(VaelAdsBase);
    /// <summary>
    /// Is -1 until Init gives the network its place.
    /// </summary>
    protected int _index = -1;
    protected bool _isInterstitialReady, _isBannerlReady, _isRewardedVideoReady;

    public bool simMode { get; private set; }

    public virtual bool isInitOK => true;
    public virtual string GetAdsName() => _adsName;

    public virtual void Init(VaelChlCfg cfg, int index, VaelAdsCallbackInfo callback)
    {
        Tell();
        (_index, _callback) = (index, callback);
    }

    /// <summary>
    /// The Destroy methods are virtual, so a derived class that overrides them has its own clean-up
    /// run from here.
    /// </summary>
    public virtual void Free()
    {
        Tell();
        DestroyInterstitial();
        DestroyBanner();
        DestroyRewardedVideo();
    }

    public void SetSimMode() => simMode = true;

    public virtual void PrepareInterstitial()
    {
        Tell();
        // With |= simulation can raise the flag, but outside it a true set by a derived class is
        // kept.
        _isInterstitialReady |= simMode;
    }

    public virtual void ShowInterstitial() => Tell();
    public virtual void DestroyInterstitial() => Tell();
    public virtual bool IsInterstitialReady() => _isInterstitialReady;

    public virtual void PrepareBanner()
    {
        Tell();
        _isBannerlReady |= simMode;
    }

    public virtual void ShowBanner() => Tell();
    public virtual void DestroyBanner() => Tell();
    public virtual void HideBanner() => Tell();
    public virtual bool IsBannerlReady() => _isBannerlReady;

    public virtual void PrepareRewardedVideo()
    {
        Tell();
        _isRewardedVideoReady |= simMode;
    }

    public virtual void ShowRewardedVideo()
    {
        Tell();
        if (!simMode)
            return;
        // The reward has an empty type and the amount 1. The flag falls after the callback has
        // returned, so during it the video still counts as ready.
        _callback.onVideoReward?.Invoke(_adsName, _index, "", 1);
        _isRewardedVideoReady = false;
    }

    public virtual void DestroyRewardedVideo() => Tell();
    public virtual bool IsRewardedVideoReady() => _isRewardedVideoReady;

    /// <summary>
    /// The compiler fills in the caller's name, so Tell() inside ShowBanner logs "ShowBanner". Pass
    /// no argument.
    /// </summary>
    private static void Tell([CallerMemberName] string operation = "") => VaelLog.Info($"VaelAdsBase - {operation} Call ");
}
