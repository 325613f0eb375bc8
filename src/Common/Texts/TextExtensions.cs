namespace Viruzurive.Common.Texts;

public static class TextExtensions
{
    /// <summary>The form in which records are named: upper case, blanks as underscores.</summary>
    public static string TechName(this string? s) => string.IsNullOrEmpty(s) ? "" : s.Replace(' ', '_').ToUpperInvariant();

    /// <summary>The last part of a path, however its folders are parted.</summary>
    public static string LastPathElement(this string path) => path[(path.LastIndexOfAny(['/', '\\']) + 1)..];
}
