/*
 * Reads the game's source files as text and fails if a folder of a lower layer mentions one of a
 * higher layer, listing the first mention found in each such file.
 */
using System.Text.RegularExpressions;
using Viruzurive.Common.Content;

namespace Viruzurive.Tests.Game;

public sealed class ArchitectureTests
{
    /// <summary>Each knows those before it, and none behind it.</summary>
    private static readonly string[][] layers = [["BattleView"], ["BattleScene"], ["Metagame"], ["Start", "Platform", "Tools"]];

    [Fact]
    public void Nobody_knows_who_stands_above_him()
    {
        string game = Path.GetFullPath(Path.Combine(ContentFolder.Find().Root, "../src/Game"));
        List<string> broken = [];
        // The last layer is left out, as nothing stands above it.
        for (int layer = 0; layer < layers.Length - 1; layer++)
        {
            string above = string.Join('|', layers.Skip(layer + 1).SelectMany(static names => names));
            // Finds "Game.Metagame" as well as a bare "Metagame.X", but not a name that is part of
            // a longer word or follows a dot, a quote, ">" or "/".
            Regex mention = new($@"\bGame\.(?:{above})\b|(?<![\w."">/])(?:{above})\.[A-Z]");
            foreach (string file in layers[layer].SelectMany(name => Directory.EnumerateFiles(Path.Combine(game, name), "*.cs", SearchOption.AllDirectories)))
                if (mention.Match(File.ReadAllText(file)) is { Success: true } found) broken.Add($"{Path.GetRelativePath(game, file)} knows {found.Value}");
        }
        Assert.True(broken.Count == 0, string.Join("\n", broken));
    }
}
