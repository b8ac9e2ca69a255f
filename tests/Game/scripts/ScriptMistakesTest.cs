/// <summary>A mistake in a script is told where it happens, not later by somebody who has to live with it.</summary>
public class ScriptMistakesTest : ScriptTest
{
    [TestCase("VaelLocalization.Format('Crew')", "invalid arguments to method: VaelLocalization.Format")]
    [TestCase("VaelLocalization.Format(1, 'Crew')", "invalid arguments to method: VaelLocalization.Format")]
    [TestCase("VaelAppTool.AnalyticsEvent()", "invalid arguments to method: VaelAppTool.AnalyticsEvent")]
    [TestCase("VaelAppTool.AnalyticsEvent('Docked', 5)", "invalid arguments to method: VaelAppTool.AnalyticsEvent")]
    [TestCase("VaelRandom.Choose('red')", "invalid arguments to method: VaelRandom.Choose")]
    [TestCase("VaelLogLevel.Info = 3", "Info is read-only")]
    [TestCase("BattleTimer.DelayCall(1, {})", "bad argument #2 to 'DelayCall' (Action expected, got table)")]
    [TestCase("VaelUserAgentInitParams.New().onLogout = VaelLog", "onLogout cannot be set: UserAgentLogoutDelegate expected, got table")]
    [TestCase("BattleCameraController.AddCameraAnim(nil)", "Value cannot be null. (Parameter 'cameraAnim')")]
    [TestCase("BattleCameraAnim.New(true):AddTarget(nil)", "Value cannot be null. (Parameter 'target')")]
    [TestCase("Made(BattleCamera):Add(1, 20, 1, 0, nil)", "Value cannot be null. (Parameter 'curve')")]
    [TestCase("Made(BattleCamera):AddShake(0/0)", "The camera cannot shake by NaN, 20 times a second, for 1 seconds.")]
    public void IsToldAtOnce(string code, string message)
    {
        Run("function Made(class) return EngineBridge.SceneObject.New('Made'):AddComponent(class) end");
        Assert.That(Run<string>($"return select(2, pcall(function() {code} end)):match('[^\\n]+')"), Is.EqualTo(message));
    }

    [TestCase("return GameClient.SceneObject == nil and GameClient.getSceneObject() == nil")]
    [TestCase("ZTDialog.instance = nil return ZTDialog.FindNoCheck(0, 0) == nil and ZTDialog.Find(0, 0) == nil")]
    [TestCase("""
        local none = ZT2GenericSource.New()
        return none.unit == nil and none.genericUnitData == nil and none.levelWithAddInfo == ""
            and none.level + none.levelAdd + none.starBase + none.score + none.blueprintCount + none.levelUpMoneyCost == 0
        """)]
    public void WhatIsMissingIsNil(string code) => Assert.That(Run<bool>(code), Is.True);
}
