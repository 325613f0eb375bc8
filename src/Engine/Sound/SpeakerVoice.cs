using SDL;
using Viruzurive.Common.Logging;
using static SDL.SDL3;

namespace Viruzurive.Engine.Sound;

/// <summary>
/// A stream into the mix of the sound card. It opens with the first samples, which may come from another thread than the frame's, so
/// whoever uses the stream locks it first.
/// </summary>
internal abstract unsafe class SpeakerVoice(SDL_AudioDeviceID device, AudioClip clip, AudioChannel channel, float volume, float pitch)
    : IVoice
{
    private const int FadeStep = 32; // samples of one volume, too few to hear the stairs
    private const float GainStep = 0.1f; // a frame; a jump would click
    private const int SilentSamples = 4096;

    private static readonly short[] silence = new short[SilentSamples];

    private readonly Lock key = new();
    private SDL_AudioStream* stream;
    private long given;
    private int rate = 1;
    private int bytesPerSample = 1;
    private float applied = -1;
    private float faded = 1;
    private bool complete;
    private bool isHeard;
    private Exception? fault;

    public bool ended { get; private set; }

    public float seconds
    {
        get
        {
            lock (key)
                return MathF.Max(0, (float)(given - queuedBytes / bytesPerSample) / rate);
        }
    }

    protected float queuedSeconds
    {
        get
        {
            lock (key)
                return (float)queuedBytes / bytesPerSample / rate;
        }
    }

    private int queuedBytes => stream is null ? 0 : SDL_GetAudioStreamQueued(stream);

    public void Update()
    {
        lock (key)
        {
            if (ended)
                return;
            if (!complete)
                Feed();
            if (fault is not null)
            {
                Log.Error($"SpeakerVoice.Feed ~ '{clip.file}' can't be played", fault);
                Close();
            }
            if (stream is null)
                return;
            float gain = volume * channel.gain / faded;
            if (gain != applied)
                SDL_SetAudioStreamGain(stream, applied += Math.Clamp(gain - applied, -GainStep, GainStep));
            if (complete && SDL_GetAudioStreamAvailable(stream) == 0)
                Close();
        }
    }

    public void Stop(float fadeSeconds)
    {
        lock (key)
        {
            if (!isHeard || applied <= 0)
                Close();
            if (ended || complete && queuedSeconds <= fadeSeconds)
                return;
            Complete();
            SDL_LockAudioStream(stream);
            FadeOut(fadeSeconds);
            SDL_UnlockAudioStream(stream);
        }
    }

    public void Close()
    {
        lock (key)
        {
            ended = true;
            if (stream is not null)
                SDL_DestroyAudioStream(stream);
            stream = null;
        }
    }

    /// <summary>
    /// Gives the card the samples that are ready, and says when nothing follows. Called once a frame, for voices without a thread of their
    /// own.
    /// </summary>
    protected virtual void Feed() { }

    /// <summary>Adds samples to the stream. Nobody hears them before <see cref="Begin"/>.</summary>
    /// <returns>Whether anybody will listen to more.</returns>
    protected bool Give(ReadOnlySpan<short> samples, int channels, int sampleRate)
    {
        lock (key)
        {
            if (ended || complete)
                return false;
            if (stream is null)
                Open(channels, sampleRate);
            fixed (short* first = samples)
                SDL_PutAudioStreamData(stream, (nint)first, samples.Length * sizeof(short));
            given += samples.Length / channels;
            return true;
        }
    }

    /// <summary>Has the card play what the stream holds, and what it will get.</summary>
    protected void Begin()
    {
        lock (key)
        {
            if (isHeard || stream is null)
                return;
            isHeard = true;
            if (!SDL_BindAudioStream(device, stream))
                throw new InvalidOperationException($"SpeakerVoice.Begin ~ {SDL_GetError()}");
        }
    }

    /// <summary>Lets the card wait before it plays what follows. The silence doesn't count as heard.</summary>
    protected void GiveSilence(float silentSeconds, int channels, int sampleRate)
    {
        for (int left = (int)(silentSeconds * sampleRate) * channels; left > 0; left -= SilentSamples)
        {
            Give(silence.AsSpan(0, Math.Min(left, SilentSamples)), channels, sampleRate);
            given -= Math.Min(left, SilentSamples) / channels;
        }
    }

    protected void Complete()
    {
        lock (key)
        {
            complete = true;
            if (stream is not null)
                SDL_FlushAudioStream(stream);
        }
    }

    /// <summary>Ends the voice in the next frame, which reports the error.</summary>
    protected void Fail(Exception why) => fault = why;

    private void Open(int channels, int sampleRate)
    {
        (rate, bytesPerSample) = (sampleRate, channels * sizeof(short));
        SDL_AudioSpec spec = new()
        {
            format = SDL_AudioFormat.SDL_AUDIO_S16LE,
            channels = channels,
            freq = sampleRate,
        };
        // Samples can be given before the stream is bound to the card, but only if it knows the form that they will be changed to.
        SDL_AudioSpec card;
        SDL_GetAudioDeviceFormat(device, &card, null);
        stream = SDL_CreateAudioStream(&spec, &card);
        SDL_SetAudioStreamGain(stream, applied = volume * channel.gain);
        SDL_SetAudioStreamFrequencyRatio(stream, pitch);
    }

    /// <summary>Takes back what the card would have played next, and gives it again with a falling volume.</summary>
    private void FadeOut(float fadeSeconds)
    {
        SDL_AudioSpec card;
        SDL_GetAudioStreamFormat(stream, null, &card);
        int frame = card.channels * ((int)card.format & 0xff) / 8;
        byte[] rest = new byte[(int)(fadeSeconds * card.freq) * frame];
        byte[] quieter = new byte[rest.Length];
        fixed (
            byte* from = rest,
                to = quieter
        )
        {
            int length = Math.Max(0, SDL_GetAudioStreamData(stream, (nint)from, rest.Length));
            for (int at = 0; at < length; at += FadeStep * frame)
                SDL_MixAudio(to + at, from + at, card.format, (uint)Math.Min(FadeStep * frame, length - at), 1 - (float)at / length);
            SDL_ClearAudioStream(stream);
            SDL_SetAudioStreamFormat(stream, &card, null);
            SDL_SetAudioStreamFrequencyRatio(stream, 1);
            SDL_SetAudioStreamGain(stream, 1);
            SDL_PutAudioStreamData(stream, (nint)to, length);
        }
        SDL_FlushAudioStream(stream);
        (faded, applied) = (applied, 1); // the volume is in the samples now
    }
}
