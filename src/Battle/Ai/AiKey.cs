namespace Viruzurive.Battle.Ai;

/// <summary>Keys of lists in which the same thing may stand several times, told apart by a prefix.</summary>
public static class AiKey
{
    /// <summary>The key after its first underscore; the whole key if it has none or begins with it.</summary>
    public static string WithoutPrefix(string key) => key.IndexOf('_') is >= 1 and int end ? key[(end + 1)..] : key;
}
