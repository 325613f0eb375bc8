using SDL;

namespace Viruzurive.Engine.Sound;

/// <summary>A long piece, read while it sounds. Enough is kept ready to bridge a slow frame.</summary>
internal sealed class SongVoice(SDL_AudioDeviceID device, AudioClip clip, AudioChannel channel, float volume, float pitch, bool loops)
    : SpeakerVoice(device, clip, channel, volume, pitch)
{
    private const float ReadySeconds = 1.5f;

    private readonly SongReader reader = new(clip.file, loops);

    public override void Close()
    {
        if (!ended)
            reader.Close();
        base.Close();
    }

    protected override void Feed()
    {
        if (!reader.isReady || queuedSeconds > ReadySeconds)
            return;
        if (reader.fault is { } fault)
            Fail(fault);
        else if (reader.current.IsEmpty)
            Complete();
        else
        {
            Give(reader.current, reader.channels, reader.rate);
            reader.Continue();
        }
    }
}
