using SDL;

namespace Viruzurive.Engine.Sound;

/// <summary>
/// A long piece, read while it sounds, by a thread of its own: frames that take long, and workers that load a scene, must not interrupt
/// it. Its first sound waits until enough is ready.
/// </summary>
internal sealed class SongVoice : SpeakerVoice
{
    private const float ReadySeconds = 1.5f;
    private static readonly TimeSpan look = TimeSpan.FromSeconds(.1);

    private readonly SongReader reader;

    public SongVoice(SDL_AudioDeviceID device, AudioClip clip, AudioChannel channel, float volume, float pitch, bool loops)
        : base(device, clip, channel, volume, pitch)
    {
        reader = new(clip.file, loops);
        new Thread(Play) { IsBackground = true, Name = clip.name }.Start();
    }

    private void Play()
    {
        try
        {
            using (reader)
                while (GiveNext())
                    if (queuedSeconds > ReadySeconds)
                        WaitForRoom();
        }
        catch (Exception broken)
        {
            Fail(broken);
        }
    }

    /// <returns>Whether more of the piece will follow.</returns>
    private bool GiveNext()
    {
        ReadOnlySpan<short> portion = reader.Read();
        if (portion.IsEmpty)
        {
            Complete();
            Begin();
            return false;
        }
        return Give(portion, reader.channels, reader.rate);
    }

    private void WaitForRoom()
    {
        Begin();
        lock (reader)
            while (!ended && queuedSeconds > ReadySeconds)
                Monitor.Wait(reader, look);
    }
}
