/*
 * Shows interstitials and rewarded videos through one of several advertisement networks.
 * AutoAdsInit fills _ads and makes a Format for each kind; a network's position in _ads is also
 * the index of its weight and the index in its reports, so the list must keep its order. A Format
 * picks among networks with a weight above 0, ready ones first, either in turn or by a weighted
 * draw. The networks answer through the delegates of AdsReports, which record analytics events and
 * call the game back. Before AutoAdsInit, and again after FreeAds, requests reach no network.
 */
using System.Text;

public partial class VaelAppTool
{
    private static readonly List<IVaelAds> _ads = [];
    private static Format? _interstitial, _video;
    private static AdsCallback_VideoReward? _onVideoReward;
    private static AdsCallback_LoadFail? _onInterstitialFail, _onBannerFail, _onVideoFail;
    /// <summary>
    /// True draws by weight; false takes the networks in turn. Both kinds share it.
    /// </summary>
    private static bool _isRandom;

    /// <summary>What the two kinds of advertisements that fill the screen differ in.</summary>
    private sealed class Format(string name, int count, Func<IVaelAds, bool> isReady, Action<IVaelAds> show, Action<IVaelAds> prepare)
    {
        /// <summary>One for each network; 0 leaves it out.</summary>
        public readonly float[] weights = [.. Enumerable.Repeat(1f, count)];

        /// <summary>
        /// Index of the network whose turn came last. Starting at -1 lets index 0 go first.
        /// </summary>
        private int _last = -1;

        /// <summary>
        /// Parts belong to networks by position. With three networks, "1, 0.5" sets the first two
        /// and leaves the third as it was. Surplus parts and those that cannot be read are skipped.
        /// </summary>
        public void ReadWeights(string text)
        {
            foreach (var (i, part) in text.Split(',').Index())
                if (i < weights.Length && TextValue.TryFloat(part.Trim(), out var weight))
                    weights[i] = weight;
        }

        public void Prepare() => Enabled().ForEach(i => prepare(_ads[i]));
        public bool IsReady() => Enabled().Exists(i => isReady(_ads[i]));

        /// <summary>One that is ready; if none is, one that may still manage.</summary>
        public void Show()
        {
            var enabled = Enabled();
            var ready = enabled.FindAll(i => isReady(_ads[i]));
            var note = new StringBuilder();
            // Logs the state of each network as 1 for ready, 0 for enabled but not ready and -1
            // for switched off, followed by its weight.
            for (var i = 0; i < _ads.Count; i++)
                note.Append($"{_ads[i].GetAdsName()}={(ready.Contains(i) ? 1 : enabled.Contains(i) ? 0 : -1)},{weights[i]}\n");
            if (enabled.Count == 0)
            {
                VaelLog.Info(note + "All disable");
                return;
            }

            var chosen = Choose(ready.Count > 0 ? ready : enabled);
            show(_ads[chosen]);
            // The network just used is asked at once to prepare its next advertisement, so callers
            // need not do so after each show.
            prepare(_ads[chosen]);
            VaelLog.Info($"{note}{_ads[chosen].GetAdsName()} {name} Show ({(_isRandom ? "R" : "L")}-{(ready.Count > 0 ? "Ready" : "anyway")})");
        }

        /// <summary>
        /// Gives indices in rising order, which the turn-taking in Choose relies on. A negative
        /// weight leaves a network out just as 0 does.
        /// </summary>
        private List<int> Enabled() => [.. Enumerable.Range(0, _ads.Count).Where(i => weights[i] > 0)];

        /// <summary>
        /// Needs at least one candidate, which Show ensures by returning early when none is
        /// enabled.
        /// </summary>
        private int Choose(List<int> among)
        {
            // Takes the first candidate after the last one used, or starts over with the lowest.
            // With _last at 1 and candidates 0 and 2 it gives 2, and next time 0. Exists is asked
            // first because Find gives 0 when nothing matches, and 0 need not be a candidate. The
            // size of a weight plays no part here.
            if (!_isRandom)
                return _last = among.Exists(i => i > _last) ? among.Find(i => i > _last) : among[0];
            // A draw leaves _last alone, so taking turns would resume where it stopped.
            var table = new VaelWeightEvent<int>();
            among.ForEach(i => table.AddEvent(i, weights[i]));
            return table.Get();
        }
    }

    /// <summary>Makes the networks of the channel. Later calls only change who is told.</summary>
    public static void AutoAdsInit(AdsCallback_VideoReward? videoRewardCallback, AdsCallback_LoadFail? interstitalLoadFail,
        AdsCallback_LoadFail? bannerLoadFail, AdsCallback_LoadFail? rewardedVideoLoadFail)
    {
        _onVideoReward = videoRewardCallback;
        _onInterstitialFail = interstitalLoadFail;
        _onBannerFail = bannerLoadFail;
        _onVideoFail = rewardedVideoLoadFail;
        // A Format that exists is the sign that the networks do too. FreeAds sets it to null, so
        // the next call builds everything anew.
        if (_interstitial is not null)
            return;
        _ads.AddRange(VaelChlFactory.CreateAdsList(channel));
        _interstitial = new Format("Interstitial", _ads.Count, a => a.IsInterstitialReady(), a => a.ShowInterstitial(), a => a.PrepareInterstitial());
        _video = new Format("RewardedVideo", _ads.Count, a => a.IsRewardedVideoReady(), a => a.ShowRewardedVideo(), a => a.PrepareRewardedVideo());
        var told = AdsReports();
        foreach (var (i, network) in _ads.Index())
            network.Init(channel, i, told);
    }

    /// <summary>Takes the weights, such as "1, 0.5" for two networks, and the way to choose from switches of these names.</summary>
    public static void AutoAdsApplyFromAppConfig(string paramNameInterstitialWeight, string paramNameRewardedVideoWeight, string paramNameWeightRandom)
    {
        // Has to follow AutoAdsInit: before it there is no Format to hold the weights and they are
        // lost, while _isRandom is kept. New Formats start with 1 for each network again.
        _interstitial?.ReadWeights(channel.GetAppConfig(paramNameInterstitialWeight));
        _video?.ReadWeights(channel.GetAppConfig(paramNameRewardedVideoWeight));
        _isRandom = channel.GetAppConfigBool(paramNameWeightRandom);
    }

    public static void AutoAdsPrepareInterstitial() => _interstitial?.Prepare();
    public static void AutoAdsPrepareRewardedVideo() => _video?.Prepare();
    public static bool AutoAdsIsInterstitialReady() => _interstitial?.IsReady() ?? false;
    public static bool AutoAdsIsRewardedViedoReady() => _video?.IsReady() ?? false;

    public static void AutoAdsShowInterstitial()
    {
        // Counts the request, even if no network is there or enabled to show anything.
        AnalyticsEvent(VaelAnalyticsServerInterface.Event_Ads_Interstitial_Request);
        _interstitial?.Show();
    }

    public static void AutoAdsShowVideo()
    {
        AnalyticsEvent(VaelAnalyticsServerInterface.Event_Ads_RewardedVideo_Request);
        _video?.Show();
    }

    public static string AutoAdsConfigDebug() =>
        $"adsInterstitialWeight={{ {Weights(_interstitial)}}}\nadsRewardedVideoWeight={{ {Weights(_video)}}}\nadsWeightRandom={_isRandom}\n";

    private static string Weights(Format? format) => string.Concat(format?.weights.Select(w => w + " ") ?? []);

    private static void FreeAds()
    {
        _ads.ForEach(a => a.Free());
        _ads.Clear();
        _interstitial = null;
        _video = null;
    }

    /// <summary>
    /// One set of delegates serves all networks, which identify themselves by name and index. The
    /// game's callbacks are read from the static fields when a report arrives, not when this is
    /// built, so a later AutoAdsInit takes effect without initialising the networks again.
    /// </summary>
    private static VaelAdsCallbackInfo AdsReports()
    {
        return new VaelAdsCallbackInfo
        {
            onBannerShow = Shown(VaelAnalyticsServerInterface.Event_Ads_Banner_Show),
            onBannerClick = Clicked(VaelAnalyticsServerInterface.Event_Ads_Banner_Click),
            onBannerLoadFail = Failed(VaelAnalyticsServerInterface.Event_Ads_Banner_LoadFail, msg => _onBannerFail?.Invoke(msg)),
            onInterstitialShow = Shown(VaelAnalyticsServerInterface.Event_Ads_Interstitial_Show),
            onInterstitialClick = Clicked(VaelAnalyticsServerInterface.Event_Ads_Interstitial_Click),
            onInterstitialLoadFail = Failed(VaelAnalyticsServerInterface.Event_Ads_Interstitial_LoadFail, msg => _onInterstitialFail?.Invoke(msg)),
            onRewardedVideoShow = Shown(VaelAnalyticsServerInterface.Event_Ads_RewardedVideo_Show),
            onRewardedViedoClick = Clicked(VaelAnalyticsServerInterface.Event_Ads_RewardedVideo_Click),
            onRewardedVideoLoadFail = Failed(VaelAnalyticsServerInterface.Event_Ads_RewardedVideo_LoadFail, msg => _onVideoFail?.Invoke(msg)),
            onRewardedViedoPlayFail = (name, index, _) => AnalyticsEvent(VaelAnalyticsServerInterface.Event_Ads_RewardedVideo_ShowFail, index, name),
            onVideoReward = (name, index, type, amount) =>
            {
                _onVideoReward?.Invoke(type, amount);
                AnalyticsEvent(VaelAnalyticsServerInterface.Event_Ads_RewardedVideo_VideoReward, index, name);
            },
        };

        static AdsEvent_Show Shown(VaelAnalyticsServerInterface what) => (name, index) => AnalyticsEvent(what, index, name);
        static AdsEvent_Click Clicked(VaelAnalyticsServerInterface what) => (name, index) => AnalyticsEvent(what, index, name);
        // The message goes only to the game; the analytics event carries the network's index and
        // name.
        static AdsEvent_LoadFail Failed(VaelAnalyticsServerInterface what, Action<string> tell) => (name, index, msg) =>
        {
            AnalyticsEvent(what, index, name);
            tell(msg);
        };
    }
}
