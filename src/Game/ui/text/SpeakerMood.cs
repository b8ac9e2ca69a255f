/// <summary>How somebody who begins to speak appears: each mood has an entrance of its own.</summary>
public static class SpeakerMood
{
    /// <param name="size">1 for a line in battle, more for what is larger.</param>
    public static Tween Enter(string mood, RectTransform who, CanvasGroup canvas, float size = 1)
    {
        switch (mood)
        {
            case BattleHeroWordEmoji.Happy:
                return Tween.SlideY(who, who.anchoredPosition.Y + 10 * size, 0.2f).Loop(LoopMode.ThereAndBack, 4).Ease(Ease.OutQuad);
            case BattleHeroWordEmoji.Angry:
                return Tween.Shake(who, 4 * size, 0.6f);
            case BattleHeroWordEmoji.Sad:
                return Tween.Fade(canvas, 1, 0.6f).From(0);
            case BattleHeroWordEmoji.Mad:
                who.localAngle = ViewRandom.Range(-4f, 4f);
                break;
        }

        return Tween.Fade(canvas, 1, 0.3f).From(0).Ease(Ease.OutQuad);
    }
}
