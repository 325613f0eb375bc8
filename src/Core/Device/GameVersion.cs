/*
 * Compares dotted versions number by number, from the left; the first difference decides.
 */
using System.Globalization;

namespace Viruzurive.Core.Device;

public interface IGameVersion
{
    string current { get; }

    /// <summary>Whether this version is older than the one required.</summary>
    bool Less(string requiredVersion);
}

public sealed class GameVersion(string current) : ObjectUnderProfiler, IGameVersion
{
    private const int Parts = 3;

    /// <summary>The version that was built.</summary>
    public GameVersion()
        : this(typeof(GameVersion).Assembly.GetName().Version!.ToString(Parts)) { }

    public string current { get; } = current;

    public bool Less(string requiredVersion)
    {
        string[] own = current.Split('.'),
            required = requiredVersion.Split('.');
        for (int i = 0; i < Math.Min(own.Length, required.Length); i++)
        {
            // Compared as numbers, 1.9.0 is less than 1.10.0, because 9 < 10; as text it would be
            // the other way round.
            int order = Number(own[i]).CompareTo(Number(required[i]));
            if (order != 0)
                return order < 0;
        }
        // With all shared parts equal, the shorter version is the older: 1.2 is less than 1.2.0.
        return own.Length < required.Length;
    }

    /// <summary>
    /// A part that is no whole number, as in "1.2b", throws a FormatException.
    /// </summary>
    private static int Number(string part) => int.Parse(part, CultureInfo.InvariantCulture);
}
