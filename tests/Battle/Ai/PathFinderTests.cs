using Viruzurive.Battle.Ai.PathFinder;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Routines;

namespace Viruzurive.Tests.Battle.Ai;

public sealed class PathFinderTests
{
    /// <summary>
    /// The numbers of walks that never cross themselves are known from books: 100 of 4 steps, and 5916 of 8 steps. With 8 steps, there are
    /// also 8 walks that get stuck after 7.
    /// </summary>
    [Theory]
    [InlineData(true, 8, 5924, 53308)]
    [InlineData(true, 4, 100, 500)]
    [InlineData(true, 0, 1, 1)]
    [InlineData(false, 8, 32, null)]
    public void Lists_every_walk_over_an_open_field(bool modeDeep, int movePoints, int walks, int? cells)
    {
        const int Side = 17;
        string[] rows = [.. Enumerable.Repeat(new string('.', Side), Side)];
        rows[Side / 2] = "........A........";
        using SmallBattle battle = new(string.Join('\n', rows));
        battle.CoverWithTokens(TokenTypeEnum.firePoints);

        LogicPathFinder finder = new(modeDeep);
        finder.Start(new() { caster = battle['A'] }, movePoints).RunCoroutineWithoutYields();

        Assert.Equal(walks, finder.nodes.Count);
        if (cells is not null)
            Assert.Equal(cells, finder.nodes.Sum(walk => walk.path.Count));
    }
}
