/*
 * Gives the card everything in a single pass once the worker has decoded the samples; until then,
 * a call to Feed does nothing.
 */
using SDL;

namespace Viruzurive.Engine.Sound;

/// <summary>A short sound, given to the card whole.</summary>
internal sealed class EffectVoice(
    SDL_AudioDeviceID device,
    AudioClip clip,
    AudioChannel channel,
    float volume,
    float pitch,
    Samples samples,
    float after
) : SpeakerVoice(device, clip, channel, volume, pitch)
{
    protected override void Feed()
    {
        // The worker sets ready last, so fault, rate and samples are final only after this check.
        if (!samples.ready)
            return;
        if (samples.fault is { } fault)
        {
            Fail(fault);
            return;
        }
        if (after > 0)
            GiveSilence(after, samples.channels, samples.rate);
        Give(samples.all, samples.channels, samples.rate);
        Complete();
        Begin();
    }
}
