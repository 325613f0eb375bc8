using SDL;
using Viruzurive.Common.Logging;
using Viruzurive.Engine.Screens;
using static SDL.SDL3;

namespace Viruzurive.Engine.Sound;

/// <summary>The sound card, which mixes all voices by itself.</summary>
public sealed class SpeakerDevice : IAudioDevice
{
    /// <summary>Names the file in which the beginning of each sound is written down; tools/sounds listen sets it.</summary>
    private const string ListVariable = "VIRUZURIVE_HEARD";
    private const float LongestEffectSeconds = 8;
    private const int CacheBytes = 8 << 20;

    private readonly SDL_AudioDeviceID device;
    private readonly SampleCache cache = new(CacheBytes);
    private readonly List<SpeakerVoice> voices = [];
    private readonly Func<double> clock;

    private SpeakerDevice(SDL_AudioDeviceID device, Func<double> clock) => (this.device, this.clock) = (device, clock);

    public double now => clock();

    /// <summary>The default sound card. Without one time passes in silence, and the log says so.</summary>
    /// <param name="now">Tells the time, in seconds since some fixed moment.</param>
    /// <param name="driver">
    /// The name of one of SDL's drivers; null takes what the machine has. "dummy" keeps real time without a card.
    /// </param>
    public static IAudioDevice Open(Func<double> now, string? driver = null)
    {
        if (driver is not null)
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, driver);
        if (!SdlLibrary.Start(SDL_InitFlags.SDL_INIT_AUDIO))
            return Warn(new SilentDevice(now));
        int cards = CountCards();
        return TryOpen(now)
            ?? Warn(
                new AwaitedDevice(
                    now,
                    () => CountCards() > cards ? TryOpen(now) : null,
                    static () => SdlLibrary.Stop(SDL_InitFlags.SDL_INIT_AUDIO)
                )
            );
    }

    public IVoice Play(AudioClip clip, AudioChannel channel, float volume = 1, float pitch = 1, bool loops = false, float after = 0)
    {
        SpeakerVoice voice = IsLong(clip, loops)
            ? new SongVoice(device, clip, channel, volume, pitch, loops)
            : new EffectVoice(device, clip, channel, volume, pitch, cache.Get(clip), after);
        voice.Update();
        voices.Add(voice);
        return voice;
    }

    public void Update()
    {
        for (int i = voices.Count - 1; i >= 0; i--)
        {
            voices[i].Update();
            if (voices[i].ended)
                voices.RemoveAt(i);
        }
    }

    public void Dispose()
    {
        foreach (SpeakerVoice voice in voices)
            voice.Close();
        voices.Clear();
        SDL_CloseAudioDevice(device);
        SdlLibrary.Stop(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// <summary>Whether a clip is read while it sounds, as music is.</summary>
    internal static bool IsLong(AudioClip clip, bool loops) => loops || clip.lengthSeconds > LongestEffectSeconds;

    private static IAudioDevice Warn(IAudioDevice silent)
    {
        Log.Warning($"SpeakerDevice.Open ~ no sound card, the game is silent ({SDL_GetError()})");
        return silent;
    }

    private static unsafe int CountCards()
    {
        int count;
        SDL_free(SDL_GetAudioPlaybackDevices(&count));
        return count;
    }

    private static unsafe IAudioDevice? TryOpen(Func<double> now)
    {
        SDL_AudioDeviceID opened = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        if (opened == 0)
            return null;
        SpeakerDevice speaker = new(opened, now);
        return Environment.GetEnvironmentVariable(ListVariable) is { Length: > 0 } list ? new WrittenDevice(speaker, list) : speaker;
    }
}
