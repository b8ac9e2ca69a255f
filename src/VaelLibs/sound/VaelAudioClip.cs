/// <summary>A sound with the volume that its file name gives it.</summary>
public struct VaelAudioClip(AudioClip? clip, float volume)
{
    public static VaelAudioClip None;

    public AudioClip? clip = clip;
    public float volume = volume;

    public readonly bool isNone => clip == null;
}
