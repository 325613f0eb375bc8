using Viruzurive.Common.Logging;

namespace Viruzurive.Engine.Sound;

/// <summary>
/// Silent until the machine has something that sounds: Windows knows no sound card at all before headphones are plugged in. Music and the
/// sounds of a place then begin at once.
/// </summary>
/// <param name="clock">Tells the time, in seconds since some fixed moment.</param>
/// <param name="find">Opens the sound card, once there is one.</param>
/// <param name="giveUp">Called when the game ends and no card has come.</param>
public sealed class AwaitedDevice(Func<double> clock, Func<IAudioDevice?> find, Action giveUp) : IAudioDevice
{
    private const double SecondsBetweenLooks = 2;

    private readonly SilentDevice silence = new(clock);
    private readonly List<Voice> waiting = [];
    private IAudioDevice? found;
    private double nextLook = clock() + SecondsBetweenLooks;

    public double now => silence.now;

    public IVoice Play(AudioClip clip, AudioChannel channel, float volume = 1, float pitch = 1, bool loops = false, float after = 0)
    {
        if (found is not null)
            return found.Play(clip, channel, volume, pitch, loops, after);
        IVoice unheard = silence.Play(clip, channel, volume, pitch, loops, after);
        if (!SpeakerDevice.IsLong(clip, loops))
            return unheard;
        waiting.RemoveAll(static voice => voice.ended);
        Voice voice = new(unheard, device => device.Play(clip, channel, volume, pitch, loops));
        waiting.Add(voice);
        return voice;
    }

    public void Update()
    {
        if (found is null && now >= nextLook)
            Look();
        found?.Update();
    }

    public void Dispose()
    {
        if (found is null)
            giveUp();
        else
            found.Dispose();
    }

    private void Look()
    {
        nextLook = now + SecondsBetweenLooks;
        if ((found = find()) is null)
            return;
        Log.Info("AwaitedDevice ~ there is a sound card now");
        foreach (Voice voice in waiting)
            voice.Begin(found);
        waiting.Clear();
    }

    private sealed class Voice(IVoice unheard, Func<IAudioDevice, IVoice> play) : IVoice
    {
        private IVoice sound = unheard;
        private bool isStopped;

        public float seconds => sound.seconds;
        public bool ended => sound.ended;

        public void Stop(float fadeSeconds)
        {
            isStopped = true;
            sound.Stop(fadeSeconds);
        }

        public void Begin(IAudioDevice device)
        {
            if (!isStopped && !ended)
                sound = play(device);
        }
    }
}
