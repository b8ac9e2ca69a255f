/// <summary>Shows nothing. In simulation each video that was prepared earns its reward at once.</summary>
public class VaelAdsBase : IVaelAds
{
    protected VaelAdsCallbackInfo _callback = new();
    protected string _adsName = nameof(VaelAdsBase);
    protected int _index = -1;
    protected bool _isInterstitialReady, _isBannerlReady, _isRewardedVideoReady;

    public bool simMode { get; private set; }

    public virtual bool isInitOK => true;
    public virtual string GetAdsName() => _adsName;

    public virtual void Init(VaelChlCfg cfg, int index, VaelAdsCallbackInfo callback) => (_index, _callback) = (index, callback);

    public virtual void Free()
    {
        DestroyInterstitial();
        DestroyBanner();
        DestroyRewardedVideo();
    }

    public void SetSimMode() => simMode = true;

    public virtual void PrepareInterstitial() => _isInterstitialReady |= simMode;
    public virtual void ShowInterstitial() { }
    public virtual void DestroyInterstitial() { }
    public virtual bool IsInterstitialReady() => _isInterstitialReady;

    public virtual void PrepareBanner() => _isBannerlReady |= simMode;
    public virtual void ShowBanner() { }
    public virtual void DestroyBanner() { }
    public virtual void HideBanner() { }
    public virtual bool IsBannerlReady() => _isBannerlReady;

    public virtual void PrepareRewardedVideo() => _isRewardedVideoReady |= simMode;

    public virtual void ShowRewardedVideo()
    {
        if (!simMode)
            return;
        _callback.onVideoReward?.Invoke(_adsName, _index, "", 1);
        _isRewardedVideoReady = false;
    }

    public virtual void DestroyRewardedVideo() { }
    public virtual bool IsRewardedVideoReady() => _isRewardedVideoReady;
}
