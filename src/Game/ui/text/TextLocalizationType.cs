/// <summary>The files of texts, by the numbers that <see cref="VaelLocalization"/> gives them.</summary>
public enum TextLocalizationType
{
    Common = 0,
    UI = 1,
    Core = 2,
    Scene = 3,
}
