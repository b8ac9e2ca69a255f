using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

/// <summary>Plays the mix on the system's speakers. Without speakers the game is silent and goes on.</summary>
public sealed unsafe class SoundDevice : IDisposable
{
    /// <summary>In this time the device has asked for the piece that dies away: without it everything would end with a click.</summary>
    private const int FadeMilliseconds = 60;

    private SDL_AudioStream* _stream;
    private bool _hasSpeakers, _isPaused;

    public SoundDevice(GameWindow window)
    {
        window.onFrame += () =>
        {
            if (_stream == null)
                LookForSpeakers();
            Pause(window.isMinimized);
        };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            LookForSpeakers();
        if (_stream == null)
            EngineLog.Log($"There is no sound: {SDL_GetError()}");
    }

    public void Dispose()
    {
        Pause(true);
        AudioMixer.hasDevice = false;
        if (_stream != null)
            SDL_DestroyAudioStream(_stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// <summary>Headphones may be switched on after the game. Speakers that can't be used are tried once.</summary>
    private void LookForSpeakers()
    {
        var form = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = AudioMixer.Rate };
        SDL_AudioSpec own;
        var hadSpeakers = _hasSpeakers;
        _hasSpeakers = SDL_GetAudioDeviceFormat(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &own, null);
        if (hadSpeakers || !_hasSpeakers)
            return;
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, &Fill, 0);
        if (_stream == null)
            return;
        AudioMixer.hasDevice = true;
        SDL_ResumeAudioStreamDevice(_stream);
    }

    /// <summary>Silence while the game is out of sight.</summary>
    private void Pause(bool isHidden)
    {
        if (_stream == null || isHidden == _isPaused)
            return;
        _isPaused = isHidden;
        AudioMixer.volume = isHidden ? 0 : 1;
        if (!isHidden)
        {
            SDL_ResumeAudioStreamDevice(_stream);
            return;
        }

        SDL_Delay(FadeMilliseconds);
        SDL_PauseAudioStreamDevice(_stream);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint userdata, SDL_AudioStream* stream, int wanted, int total)
    {
        const int Piece = 512 * 2;
        var pairs = stackalloc float[Piece];
        for (; wanted > 0; wanted -= Piece * sizeof(float))
        {
            AudioMixer.Mix(new Span<float>(pairs, Piece));
            SDL_PutAudioStreamData(stream, (nint)pairs, Piece * sizeof(float));
        }
    }
}
