namespace Viruzurive.Core.Talks;

/// <summary>How long words stay that go by themselves. Whoever reads quickly taps them away.</summary>
public static class ReadingTime
{
    /// <summary>The seconds that a player needs to notice that somebody speaks, and who it is.</summary>
    private const float Noticing = 2;

    /// <summary>The speed of a slow reader, such as a child or somebody who reads a foreign language.</summary>
    private const float LettersPerSecond = 9;

    public static float Of(string text) => Noticing + text.Length / LettersPerSecond;
}
