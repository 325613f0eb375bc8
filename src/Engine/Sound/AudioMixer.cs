namespace Viruzurive.Engine.Sound;

/// <summary>The two halves of all that is heard, which can be silenced apart without touching the player's own volumes.</summary>
public sealed class AudioMixer
{
    public const string MusicVolume = "MusicVolume";
    public const string SfxVolume = "SfxVolume";

    /// <summary>
    /// How much louder than recorded everything is played. Recordings leave room for several at once, and these four decibels of it are
    /// never needed.
    /// </summary>
    private const float Loudness = 1.58f;
    private const float HushSeconds = 1;
    private const float ReturnSeconds = .6f;
    private const float Silence = -80;

    private readonly AudioChannel moment;
    private float hushed = 1;
    private float stepBackSeconds;
    private double hushEnd = double.NegativeInfinity;
    private double last;

    public AudioMixer()
    {
        AudioChannel all = new() { volume = Loudness };
        moment = new(all);
        (music, effects) = (new(moment), new(all));
    }

    public AudioChannel music { get; }
    public AudioChannel effects { get; }

    public void SetFloat(string parameter, float decibels) => Channel(parameter).volume = ToGain(decibels);

    /// <summary>Sets a volume back to the mixer's own value.</summary>
    public void ClearFloat(string parameter) => Channel(parameter).volume = 1;

    /// <summary>
    /// Lets music step back behind a great moment. It comes back by itself, and the player's own volume stays as it is. Music that has
    /// stepped back further already isn't called forward.
    /// </summary>
    /// <param name="fadeSeconds">How long it takes to step back.</param>
    public void Hush(float decibels, float fadeSeconds = .08f)
    {
        float gain = ToGain(-decibels);
        if (last >= hushEnd || gain <= hushed)
            (hushed, stepBackSeconds, hushEnd) = (gain, fadeSeconds, last + fadeSeconds + HushSeconds);
    }

    /// <summary>Fades music to silence, for whoever stops it afterwards.</summary>
    public void FadeMusic(float seconds) => Hush(-Silence, seconds);

    internal void Update(double now)
    {
        float passed = (float)(now - last);
        last = now;
        float aim = now < hushEnd ? hushed : 1;
        moment.volume =
            moment.volume > aim
                ? MathF.Max(aim, moment.volume - passed / stepBackSeconds)
                : MathF.Min(aim, moment.volume + passed / ReturnSeconds);
    }

    private static float ToGain(float decibels) => decibels <= Silence ? 0 : MathF.Pow(10, decibels / 20);

    private AudioChannel Channel(string parameter) =>
        parameter switch
        {
            MusicVolume => music,
            SfxVolume => effects,
            _ => throw new ArgumentException($"The mixer has no parameter '{parameter}'.", nameof(parameter)),
        };
}
