namespace Viruzurive.Common.Texts;

/// <summary>A text's hash that is equal in every run and on every machine, for what is stored or chosen by it.</summary>
public static class StableHash
{
    private const uint Offset = 2166136261;
    private const uint Prime = 16777619;

    public static int Of(ReadOnlySpan<char> text)
    {
        uint hash = Offset;
        foreach (char letter in text)
            hash = unchecked((hash ^ letter) * Prime);
        return unchecked((int)hash);
    }
}
