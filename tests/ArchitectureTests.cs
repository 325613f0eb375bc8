using System.Text.RegularExpressions;
using Viruzurive.Common.Content;

namespace Viruzurive.Tests;

/// <summary>
/// The compiler checks which project may use which. These tests check the folders within a project: each may use only those before it in
/// the list.
/// </summary>
public sealed class ArchitectureTests
{
    [Theory]
    [InlineData(
        "Player",
        "Storage Online Ads Pictures Statistics Money Events Shop City Storehouse Heroes Chests Rewards Warmode Numbers SpellBook Gifts Quests Tower Adventures Arenas Duels Pass Messages Boosters Lessons"
    )]
    [InlineData(
        "PlayerView",
        "Analytics MainScreen Hints Ads Messages Statistics Profile Heroes Equipment SpellBook Money Storehouse Rating Rewards Chests Gifts Shop"
    )]
    [InlineData("Metagame", "BattleSetup City Quests Tower Warmode Adventures Arenas Duels Events Pass Skirmish Lessons")]
    public void Nobody_knows_who_stands_above_him(string project, string order)
    {
        string source = Path.GetFullPath(Path.Combine(ContentFolder.Find().Root, "../src", project));
        string[] rooms = order.Split(' ');
        Assert.Equal(rooms.Order(), Directory.EnumerateDirectories(source).Select(Path.GetFileName).Order());
        List<string> broken = [];
        for (int room = 0; room < rooms.Length - 1; room++)
        {
            Regex mention = new($@"\b{project}\.(?:{string.Join('|', rooms.Skip(room + 1))})\b");
            foreach (string file in Directory.EnumerateFiles(Path.Combine(source, rooms[room]), "*.cs", SearchOption.AllDirectories))
                if (mention.Match(File.ReadAllText(file)) is { Success: true } found)
                    broken.Add($"{Path.GetRelativePath(source, file)} knows {found.Value}");
        }
        Assert.True(broken.Count == 0, string.Join("\n", broken));
    }

    /// <summary>Whoever changes a room runs the tests of its name, and would miss those that lie elsewhere.</summary>
    [Fact]
    public void Tests_lie_in_rooms_that_exist()
    {
        string top = Path.GetFullPath(Path.Combine(ContentFolder.Find().Root, ".."));
        IEnumerable<string> rooms = Directory
            .EnumerateFiles(Path.Combine(top, "tests"), "*.cs", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(Path.Combine(top, "tests"), Path.GetDirectoryName(file)!));
        Assert.DoesNotContain(rooms, room => room is not ("." or "Tools") && !Directory.Exists(Path.Combine(top, "src", room)));
    }
}
