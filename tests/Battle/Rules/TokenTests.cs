/*
 * Checks how tokens are spread over the free cells of a ground, both when a map is made and when
 * emptied cells are filled again. A test draws a small battle as text, and Field turns it into a
 * second match whose ground carries the token settings under test. The map generator then fills
 * that ground in place, and the test reads the tokens back from its cells. Units have to stand on
 * the new ground before the generator runs, because an occupied cell isn't free.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Matches;

namespace Viruzurive.Tests.Battle.Rules;

public sealed class TokenTests
{
    private static readonly string[] kinds = ["FIRE", "AIR", "EARTH"];
    private static readonly BattleContent content = new() { tokens = [.. kinds.Select(id => new TokenProperties { id = id })] };

    /// <summary>
    /// A token's count is its weight divided by the sum of weights, times the free cells: 40 cells
    /// with weights 1, 1 and 2 give 40 * 1/4 = 10, 10 and 20. Ten cells in three equal parts round
    /// to 3 each, and the cell left over goes to the first token.
    /// </summary>
    [Theory]
    [InlineData(40, new[] { 1f, 1, 2 }, new[] { 10, 10, 20 })]
    [InlineData(10, new[] { 1f, 1, 1 }, new[] { 4, 3, 3 })]
    [InlineData(6, new[] { 1f, 3 }, new[] { 2, 4 })] // halves go to the even neighbour
    [InlineData(6, new[] { 1f, 0 }, new[] { 0, 0 })] // a weight of nothing spoils the whole share
    public void Free_cells_are_shared_by_weight(int cells, float[] weights, int[] counts)
    {
        using SmallBattle battle = new("Ab" + new string('.', cells), content: content);
        Match match = Field(
            battle,
            [
                .. weights.Select(
                    (weight, i) =>
                        new TokenData
                        {
                            id = kinds[i],
                            startingWeight = weight,
                            generate = true,
                        }
                ),
            ]
        );

        GameService.MapGenerator.GenerateTokens(match, placeNow: true);

        Assert.Equal(counts, weights.Select((_, i) => match.ground.cells.Count(cell => cell.token?.tokenId == kinds[i])));
    }

    [Fact]
    public void The_map_may_say_which_token_lies_on_a_cell()
    {
        using SmallBattle battle = new("Ab....", content: content);
        Match match = Field(
            battle,
            [
                new()
                {
                    id = "FIRE",
                    startingWeight = 1,
                    generate = true,
                },
            ]
        );
        match.ground.GetCell(3, 0)!.startTokenId = "EARTH";
        // MUD is missing from the content, so its cell must stay empty and the error be logged.
        // EARTH is known to the content and is laid though the map's token list names FIRE alone.
        match.ground.GetCell(4, 0)!.startTokenId = "MUD";

        GameService.MapGenerator.GenerateTokens(match, placeNow: true);

        // The slice skips the cells of A and b.
        Assert.Equal(["FIRE", "EARTH", null, "FIRE"], match.ground.cells[2..].Select(cell => cell.token?.tokenId));
        Assert.Equal(["GenerateTokens ~ unable to find token [MUD]"], LoggedErrors.Take());
    }

    [Fact]
    public void Empty_cells_fill_again_by_chance()
    {
        using SmallBattle battle = new("Ab" + new string('.', 4000), content: content);
        Match match = Field(
            battle,
            [
                new()
                {
                    id = "FIRE",
                    refillProbability = 1,
                    refill = true,
                },
                new()
                {
                    id = "AIR",
                    refillProbability = 3,
                    refill = true,
                },
                new() { id = "EARTH", refillProbability = 9 },
            ]
        );
        GameService.MapGenerator.ReplaceEmptyTilesWithTokens(match);
        // FIRE and AIR share the cells by chance at 1 to 3, so about 4000 * 1/4 = 1000 become
        // FIRE. EARTH doesn't ask for refilling, and its 9 must not count: with it FIRE would get
        // only about 4000 / 13 = 308.
        Assert.InRange(match.ground.cells.Count(cell => cell.token?.tokenId == "FIRE"), 900, 1100);
        Assert.Equal(4000, match.ground.cells.Count(cell => cell.token is not null));
        Assert.DoesNotContain(match.ground.cells, cell => cell.token is not null && cell.unit is not null);
    }

    /// <summary>Creates the battle's field a second time with other tokens. The units stand on the same cells.</summary>
    private static Match Field(SmallBattle battle, List<TokenData> tokens)
    {
        // The ground goes through its saved form, so the token list can be changed before the new
        // match builds its cells. The units themselves are not copied: both grounds hold the same
        // objects.
        GroundJson map = battle.match.ground.SaveToJson();
        map.genTokenData = tokens;
        Match match = new(new(), new(5));
        match.CreateGround(map, "tokens");
        foreach (GroundCell cell in battle.match.ground.cells)
            if (cell.unit is { } unit)
                match.ground.GetCell(cell.pos)!.SetUnit(unit);
        return match;
    }
}
