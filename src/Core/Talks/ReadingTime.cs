namespace Viruzurive.Core.Talks;

/// <summary>How long words stay that go by themselves. Whoever reads quickly taps them away.</summary>
public static class ReadingTime
{
    /// <summary>To notice that somebody speaks, and who it is.</summary>
    private const float Noticing = 2;

    /// <summary>Of a slow reader: a child, or somebody to whom the language is foreign.</summary>
    private const float LettersPerSecond = 9;

    public static float Of(string text) => Noticing + text.Length / LettersPerSecond;
}
