using System.Security.Cryptography;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Common.Content;
using Viruzurive.Core.Device;

namespace Viruzurive.Metagame.BattleSetup;

/// <summary>The save of a battle in progress. Each regime adds what it needs to set the battle up again.</summary>
public class BattleSave(BattleRegime battleRegime)
{
    private static readonly Lazy<string> ownVersion = new(NameVersion);

    /// <summary>A version that changes with the game's own, with the rules of battles and with all that they read.</summary>
    public static string currentVersion => ownVersion.Value;

    /// <summary>
    /// The version with which the battle was saved. Where heroes, maps or rules have changed since, nobody goes on with it.
    /// </summary>
    public string version { get; init; } = currentVersion;
    public BattleRegime battleRegime { get; init; } = battleRegime;

    private static string NameVersion()
    {
        using IncrementalHash hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(typeof(Match).Module.ModuleVersionId.ToByteArray());
        ContentFolder content = ContentFolder.Find();
        foreach (
            string file in new[] { "Configs", "Metagame" }
                .SelectMany(folder => Directory.EnumerateFiles(content.PathOf(folder), "*.json", SearchOption.AllDirectories))
                .OrderBy(static file => file.Replace('\\', '/'), StringComparer.Ordinal) // alike on all systems
        )
            hash.AppendData(File.ReadAllBytes(file));
        return $"{new GameVersion().current}-{Convert.ToHexString(hash.GetHashAndReset().AsSpan(0, 6))}";
    }
}
