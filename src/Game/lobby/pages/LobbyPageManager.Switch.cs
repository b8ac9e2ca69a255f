using System.Collections;

// How pages change: behind a mask that closes and opens again.
public partial class LobbyPageManager
{
    private bool _allLoaded;

    /// <summary>Counts the changes. One that is overtaken by the next must not show its page any more.</summary>
    private int _switches;

    private bool _inSwitching;

    /// <summary>The mask covers the old page: the scene of the next one may be seen.</summary>
    public bool switchHidden { get; private set; }

    public static bool InSwitching => instance.Live()?._inSwitching ?? false;

    /// <summary>Opens the lobby with its first page.</summary>
    public void FirstShow(Action? onShowComplete = null)
    {
        if (Need(firstPage).Live() is not { } first)
        {
            firstPage = Base;
            first = Need(Base)!;
        }

        curPage.Live()?.InnerHide();
        _callList.Clear();
        _currentCall = new Call(firstPage, "", null);
        MDManager.ExitAll(enableExitCallback: false, showAnim: true);
        _curMainPageName = _mainPageNames.Contains(firstPage) ? firstPage : "";
        Cover(1);

        foreach (var page in Pages())
            if (page.name != firstPage)
                page.InnerHide();
        if (!first.needLoad)
        {
            Enter();
            return;
        }

        switchHidden = true;
        StartTask(first.LoadScene(0, Enter));

        void Enter()
        {
            var turn = _switches;
            HideTips(0.15f);
            Open(first, "", null);
            if (turn == _switches)
                Uncover(0.5f * switchTime, 0);
            onShowComplete?.Invoke();
        }
    }

    /// <summary>Closes the mask for a moment, for a change within a page. While pages change, it is closing or opening for them.</summary>
    /// <param name="time">Of each half; below 0 a quarter of a second.</param>
    public void ShowSwitchMask(Action? onCompleteHide = null, float time = -1)
    {
        if (_inSwitching)
        {
            onCompleteHide?.Invoke();
            return;
        }

        var half = time < 0 ? 0.25f : time;
        Cover(pageSwitchMask.color.a);
        Fade(1, half).Then(() =>
        {
            // The mask first: a change that fails must not leave the player in the dark.
            Uncover(half, 0);
            onCompleteHide?.Invoke();
        });
    }

    /// <summary>Has the scenes loaded that the first visit to their pages should not wait for.</summary>
    public void BeginPreloadPageScene() => StartTask(_PreloadPageScene());

    public bool IsPageScenePreloaded() => _allLoaded;

    internal IEnumerator _PreloadPageScene()
    {
        _allLoaded = false;
        foreach (var page in Pages())
            if (page.isSceneLoad && page.preloadSceneOnBooting)
                yield return page.PreloadSceneOnBoot();
        _allLoaded = true;
    }

    private void Switch(LobbyPagePanel next, string subLabel, object? data, float time)
    {
        var all = switchTime = time > 0 ? time : DefaultSwitchTime;
        var turn = ++_switches;
        var loads = next.needLoad;
        var closing = all * (loads ? 0.3f : 0.5f);
        _inSwitching = true;
        switchHidden = false;
        // A touch beside a card may be one on a button that leads on.
        VaelModalDialogManager.instance.Live()?.ExitAllPopup();
        VaelUIGuide.LeavePage();
        ZTAudioPlayer.PlayOneShot("PageTurn");
        Cover(pageSwitchMask.color.a);
        curPage.Live()?.InnerStartHide(closing, next);
        Fade(1, closing).Then(() =>
        {
            Explain.Hide();
            MDManager.ExitAll(enableExitCallback: false, showAnim: true);
            curPage.Live()?.InnerHide();
            switchHidden = true;
            if (!loads)
                Enter(0.1f * all);
        });
        if (!loads)
            return;
        ShowTips(0.15f * all);
        StartTask(next.LoadScene(0.301f * all, () => Enter(0)));

        void Enter(float delay)
        {
            if (turn != _switches)
            {
                next.InnerHide();
                return;
            }

            HideTips(0.15f * all);
            Open(next, subLabel, data);

            // It may have led on at once.
            if (turn == _switches)
                Uncover(0.4f * all, delay);
        }
    }

    private void Open(LobbyPagePanel page, string subLabel, object? data)
    {
        _curPage = page;
        page.transform.localPosition = Vector3.Zero;
        try
        {
            page.InnerShow(subLabel, data);
            VaelLuaClient.instance.Call("UIGuideCheck.Check");
        }
        catch (Exception e)
        {
            // The mask must open all the same, or the player sits before a dead lobby.
            EngineLog.Exception(e, page);
        }
    }

    private void Cover(float alpha)
    {
        Tween.Stop(pageSwitchMask);
        pageSwitchMask.isTarget = true;
        pageSwitchMask.color = pageSwitchMask.color.WithAlpha(alpha);
    }

    private void Uncover(float seconds, float delay) => Fade(0, seconds).Delay(delay).Then(() =>
    {
        pageSwitchMask.isTarget = false;
        if (!_inSwitching)
            return;
        _inSwitching = false;
        switchTime = DefaultSwitchTime;
    });

    private ValueTween Fade(float alpha, float seconds) => Tween.Fade(pageSwitchMask, alpha, seconds).Unscaled();

    private void ShowTips(float seconds)
    {
        if (pageSceneLoadingTips.Live() is not { } tips)
            return;
        Tween.Stop(tips);
        tips.sceneObject.isActive = true;
        tips.alpha = 0;
        Tween.Fade(tips, 1, seconds).Delay(seconds).Unscaled();
    }

    private void HideTips(float seconds)
    {
        if (pageSceneLoadingTips.Live() is not { } tips || !tips.sceneObject.isActive)
            return;
        Tween.Stop(tips);
        Tween.Fade(tips, 0, seconds).Unscaled().Then(() => tips.sceneObject.isActive = false);
    }
}
