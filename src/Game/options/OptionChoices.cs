/// <summary>A few choices that lie side by side, in the order of their values.</summary>
public abstract class OptionChoice<T> : EngineComponent where T : struct, Enum
{
    public List<Toggle> toggles;

    protected abstract VaelPerfEnum<T> option { get; }

    /// <summary>What is in force.</summary>
    protected virtual T current => option;

    public override void Awake()
    {
        foreach (var (value, toggle) in Enum.GetValues<T>().Zip(toggles))
        {
            toggle.group = Get<ToggleGroup>();
            toggle.onChange += isOn =>
            {
                if (isOn)
                    Choose(value);
            };
        }
    }

    public override void OnEnable() => ShowCurrent();

    protected abstract void Apply();

    protected void ShowCurrent()
    {
        // Another version of the game may have had more to choose from.
        var place = Array.IndexOf(Enum.GetValues<T>(), current);
        var chosen = toggles[place < 0 ? ^1 : place];

        // Each by itself: in a window that only just opens they are in no group yet.
        foreach (var toggle in toggles)
            toggle.SetQuietly(toggle == chosen);
    }

    private void Choose(T value)
    {
        option.Set(value);
        Apply();
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
    }
}

public class ZTDisplayEffectLevelToggleGroup : OptionChoice<DisplayEffectLevel>
{
    /// <summary>For battles that run faster than usual.</summary>
    public bool isBattleFastSpeed;

    protected override VaelPerfEnum<DisplayEffectLevel> option => isBattleFastSpeed ? ZTOption.displayEffectLevelFastSpeed : ZTOption.displayEffectLevel;
    protected override DisplayEffectLevel current => isBattleFastSpeed ? SystemOptionHelper.fastLevel : option;

    protected override void Apply()
    {
        SystemOptionHelper.ApplyDisplayEffectLevel();

        // The row of fast battles may follow this one.
        foreach (var row in transform.parent!.GetAllBelow<ZTDisplayEffectLevelToggleGroup>())
            row.ShowCurrent();
    }
}

public class ZTDisplayFrameLevelToggleGroup : OptionChoice<DisplayFrameLevel>
{
    protected override VaelPerfEnum<DisplayFrameLevel> option => ZTOption.displayFrameLevel;
    protected override void Apply() => SystemOptionHelper.ApplyDisplayFrame();
}

public class ZTDisplayEffectTextureQualityToggleGroup : OptionChoice<TextureQuality>
{
    protected override VaelPerfEnum<TextureQuality> option => ZTOption.textureQuality;
    protected override TextureQuality current => Texture.isThrifty ? TextureQuality.Low : TextureQuality.Normal;
    protected override void Apply() => SystemOptionHelper.ApplyTextureQuality();
}
